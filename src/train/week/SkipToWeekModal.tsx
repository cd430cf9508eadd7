import { StyleSheet } from 'react-native';

import { TrackingEventType } from '@/services/analytics';
import { strings } from '@/text';
import { AppAlertModalV2 } from '@/ui/AppAlertModalV2';
import { AppLottie, AppLottieView, getLottie } from '@/ui/AppLottieView';
import { SPACING, useTheme } from '@/ui/theme';

interface SkipToWeekModalProps {
  isOpen: boolean;
  /** Of the page in sight, counted from 1. */
  weekIndex: number;
  isSkipping: boolean;
  onConfirm: () => void;
  onClose: () => void;
}

/** Asks before a skip ahead, which can't be taken back. */
export function SkipToWeekModal({ isOpen, weekIndex, isSkipping, onConfirm, onClose }: SkipToWeekModalProps) {
  const theme = useTheme();
  const { lockedTitle, skipBtn, notNowBtn } = strings.lockedModal;
  return (
    <AppAlertModalV2
      isOpen={isOpen}
      onClose={onClose}
      title={lockedTitle}
      message={strings.trainWeekDetailScreen.skipToWeekTitle}
      customIcon={<AppLottieView source={getLottie(theme, AppLottie.WEEK_SYNC)} style={styles.icon} />}
      confirmBtn={{
        text: skipBtn,
        type: 'errorOutline',
        loading: isSkipping,
        onPress: onConfirm,
        trackingEvent: { name: 'Skip to week Pressed', type: TrackingEventType.EVENT, properties: { weekIndex } },
      }}
      secondaryBtn={{
        text: notNowBtn,
        disabled: isSkipping,
        trackingEvent: { name: 'Skip to week not now Pressed' },
      }}
    />
  );
}

const styles = StyleSheet.create({ icon: { width: SPACING.s56, height: SPACING.s56 } });
