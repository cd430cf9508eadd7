import { strings } from '@/text';
import { AppAlertModalV2 } from '@/ui/AppAlertModalV2';
import { AppLottie, AppLottieView, getLottie } from '@/ui/AppLottieView';
import { SPACING, useTheme } from '@/ui/theme';

interface GetNotifiedAlertProps {
  /** What the runner would be told of. */
  message: string;
  /** What the buttons' events begin with. */
  place?: string;
  isOpen: boolean;
  onClose: () => void;
  onModalHide?: () => void;
  onPressEnable: () => Promise<void>;
  /** Only closes unless given. */
  onPressNotNow?: () => void;
}

/** Comes before the system's own prompt, which is shown once only. */
export function GetNotifiedAlert({ place = '', onPressEnable, onPressNotNow, ...modal }: GetNotifiedAlertProps) {
  const theme = useTheme();
  const { notificationsTitle, notificationsEnableBtn, notificationsNotNowBtn } = strings.supportScreen;
  return (
    <AppAlertModalV2
      {...modal}
      title={notificationsTitle}
      customIcon={<AppLottieView source={getLottie(theme, AppLottie.NOTIFICATION)} style={PICTURE} />}
      confirmBtn={{
        text: notificationsEnableBtn,
        onPress: () => void onPressEnable(),
        trackingEvent: { name: place ? `${place} Notifications Enable Pressed` : 'Enable Notifications Pressed' },
      }}
      secondaryBtn={{
        text: notificationsNotNowBtn,
        onPress: onPressNotNow,
        trackingEvent: { name: `${place} Notifications Not Now Pressed`.trim() },
      }}
    />
  );
}

const PICTURE = { width: SPACING.s56, height: SPACING.s56 };
