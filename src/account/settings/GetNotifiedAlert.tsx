import { strings } from '@/text';
import { AppAlertModalV2 } from '@/ui/AppAlertModalV2';
import { AppLottie, AppLottieView, getLottie } from '@/ui/AppLottieView';
import { SPACING, useTheme } from '@/ui/theme';

interface GetNotifiedAlertProps {
  isOpen: boolean;
  onClose: () => void;
  onPressEnable: () => Promise<void>;
}

/** Comes before the system's own prompt, which is shown once only. */
export function GetNotifiedAlert({ isOpen, onClose, onPressEnable }: GetNotifiedAlertProps) {
  const theme = useTheme();
  const { title, body } = strings.notificationSettings.modal;
  const { notificationsEnableBtn, notificationsNotNowBtn } = strings.supportScreen;
  return (
    <AppAlertModalV2
      isOpen={isOpen}
      onClose={onClose}
      title={title}
      message={body}
      customIcon={
        <AppLottieView
          source={getLottie(theme, AppLottie.NOTIFICATION)}
          style={{ width: SPACING.s56, height: SPACING.s56 }}
        />
      }
      confirmBtn={{
        text: notificationsEnableBtn,
        onPress: () => void onPressEnable(),
        trackingEvent: { name: 'Account Overview Notifications Enable Pressed' },
      }}
      secondaryBtn={{
        text: notificationsNotNowBtn,
        onPress: onClose,
        trackingEvent: { name: 'Account Overview Notifications Not Now Pressed' },
      }}
    />
  );
}
