import { useEffect } from 'react';
import { View } from 'react-native';
import Animated from 'react-native-reanimated';

import { strings } from '@/text';
import { AnimatedTipText } from '@/ui/AnimatedTipText';
import { AppButton } from '@/ui/AppButton';
import { AppLottie, AppLottieView, getLottie } from '@/ui/AppLottieView';
import { AppText } from '@/ui/AppText';
import { NOTIFICATION_SOUND, triggerFeedback } from '@/ui/feedback';
import { hexWithOpacity, makeStyles, SPACING, useTheme, useThemeColors } from '@/ui/theme';

interface OrderLoadingScreenProps {
  /** A plan is rebuilt, not built for the first time. */
  updating?: boolean;
  /** The plan is ready: fills the bar at once. */
  progressSpeedUp?: boolean;
  /** A new plan takes five times as long. */
  longLoadingScreen?: boolean;
  /** Offers the runner to go on without the plan. */
  onLeave?: () => void;
}

export const orderLoadingScreenTestIDs = { screen: 'order-loading-screen' };

/** Entertains the runner while the server builds the plan. */
export function OrderLoadingScreen({
  updating = true,
  progressSpeedUp = false,
  longLoadingScreen = false,
  onLeave,
}: OrderLoadingScreenProps) {
  const theme = useTheme();
  const styles = useStyles();
  const { codBlack } = useThemeColors();
  const { stage1, stage3, stage4, stage5 } = strings.orderStatusScreen.loadingStages;
  const { tipMs, progressMs } = longLoadingScreen ? LONG : SHORT;

  useEffect(() => {
    if (progressSpeedUp) void triggerFeedback({ sound: NOTIFICATION_SOUND });
  }, [progressSpeedUp]);

  return (
    <View testID={orderLoadingScreenTestIDs.screen} style={styles.screen}>
      <AppLottieView source={getLottie(theme, AppLottie.LOADING_RUNNING_LEG)} style={styles.animation} />
      <View style={styles.tips}>
        <AnimatedTipText
          texts={[stage1(updating), stage3, stage4, stage5]}
          textColor={codBlack}
          animationDelay={tipMs}
          pauseOnLast
        />
      </View>
      <View style={styles.track}>
        <Animated.View style={[styles.progress, !progressSpeedUp && { ...FILLING, animationDuration: progressMs }]} />
      </View>
      {onLeave && (
        <View style={styles.leave}>
          <AppText type="bodySm" textAlign="center">
            {strings.orderStatusScreen.slow}
          </AppText>
          <AppButton type="text" onPress={onLeave}>
            {strings.orderStatusScreen.goOnBtn}
          </AppButton>
        </View>
      )}
    </View>
  );
}

const SHORT = { tipMs: 900, progressMs: 4000 };
const LONG = { tipMs: 4900, progressMs: 20_000 };

const BAR_WIDTH = 120;

const FILLING = {
  animationName: { from: { transform: [{ translateX: -BAR_WIDTH }] }, to: { transform: [{ translateX: 0 }] } },
  animationTimingFunction: 'linear',
  animationFillMode: 'both',
} as const;

const useStyles = makeStyles((colors) => ({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.background },
  animation: { width: 250, height: 250 },
  // Texts take turns without moving the bar, also where a large one needs a second line.
  tips: { alignSelf: 'stretch', height: SPACING.s56, marginHorizontal: SPACING.s16 },
  track: {
    width: BAR_WIDTH,
    height: SPACING.s4,
    borderRadius: SPACING.s12,
    overflow: 'hidden',
    backgroundColor: hexWithOpacity(colors.shuttleGrey.text, 0.2),
  },
  leave: { marginTop: SPACING.s32, marginHorizontal: SPACING.s24, gap: SPACING.s8 },
  progress: { position: 'absolute', inset: 0, borderRadius: SPACING.s12, backgroundColor: colors.burntSienna },
}));
