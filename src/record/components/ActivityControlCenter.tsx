import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { clock } from '@/platform/clock';
import { ActivityStatus } from '@/running/recording/model';
import { strings } from '@/text';
import { AppButton, type AppButtonSize } from '@/ui/AppButton';
import { isByPointer } from '@/ui/AppTouchable/isByPointer';
import { triggerFeedback } from '@/ui/feedback/triggerFeedback';
import { Icon } from '@/ui/Icon';
import { LongPressButton } from '@/ui/LongPressButton';
import { SPACING, Themes, useTheme } from '@/ui/theme';

import { activityControlTestIDs } from './testIDs';

export interface LapKind {
  isOpenStep?: boolean;
  isFreeRun?: boolean;
  isHill?: boolean;
}

interface ActivityControlCenterProps extends LapKind {
  activityStatus: ActivityStatus;
  lapIndex: number;
  size?: AppButtonSize;
  disableResume?: boolean;
  /** A modal lies over the buttons. */
  isCovered?: boolean;
  onPressPause(): void;
  onPressResume(): void;
  onPressNextLap(): void;
  onPressFinish(): void;
}

const LAP_HOLD_MS = 500;
const RESUME_RESTS_MS = 1000;

/** Pause or resume, beside the button that has to be held: it ends the lap or, in a pause, the run. */
export function ActivityControlCenter({
  activityStatus,
  lapIndex,
  size = 'medium',
  disableResume,
  isCovered = false,
  onPressPause,
  onPressResume,
  onPressNextLap,
  onPressFinish,
  isOpenStep,
  isFreeRun,
  isHill,
}: ActivityControlCenterProps) {
  const theme = useTheme();
  const isStopped = activityStatus === ActivityStatus.PAUSED || activityStatus === ActivityStatus.FINISHED;
  const isHillFoot = isOpenStep && isHill;
  const quietType = theme === Themes.dark ? 'primaryDarkOverlay' : 'secondary';
  const { pause, resume } = strings.recordTreadmillActivity;
  const meantPress = useMeantPress(isStopped, isCovered, isStopped ? onPressResume : onPressPause);

  return (
    <ControlRow>
      <AppButton
        size={size}
        {...meantPress}
        allowsFontScaling={false}
        disabled={disableResume}
        iconLeft={<Icon name={isStopped ? 'play' : 'pause'} size={SPACING.s22} />}
        containerStyle={styles.half}
        style={styles.sameHeight}
        testID={activityControlTestIDs.pauseResumeButton}
      >
        {isStopped ? resume : pause}
      </AppButton>
      {/* The keys end a hold when the button changes under the finger, as at an auto-pause. */}
      <View style={styles.half}>
        {isStopped ? (
          <LongPressButton
            key="finish"
            size={size}
            text={strings.activityControlButtons.holdToFinish}
            onFinish={onPressFinish}
            style={styles.longLabel}
            testID={activityControlTestIDs.finishButton}
          />
        ) : (
          <LongPressButton
            key="lap"
            size={size}
            type={isOpenStep ? 'action' : quietType}
            text={lapLabel({ isOpenStep, isFreeRun, isHill })}
            index={lapIndex}
            holdDuration={LAP_HOLD_MS}
            baseIcon={<Icon name="lap" size={SPACING.s22} />}
            shouldCenter={isHillFoot}
            onFinish={onPressNextLap}
            style={styles.longLabel}
            testID={activityControlTestIDs.lapButton}
          />
        )}
      </View>
    </ControlRow>
  );
}

/**
 * The button changes under the finger, also by itself: at the machine's console, when a link is lost, or when the runner
 * stands still. A press counts only if the button said the same as the finger came down, and Resume takes none at first,
 * since another tap on Pause would set a belt going again.
 */
function useMeantPress(isStopped: boolean, isCovered: boolean, act: () => void) {
  const changedAt = useRef(0);
  const isMeant = useRef(false);
  useLayoutEffect(() => {
    changedAt.current = clock.now();
    isMeant.current = false;
  }, [isStopped, isCovered]);
  function isReady() {
    const isRested = Math.abs(clock.now() - changedAt.current) >= RESUME_RESTS_MS;
    // Hasty taps on Pause may go on for longer.
    if (!isRested) changedAt.current = clock.now();
    return !isStopped || isRested;
  }

  return {
    // Icon and label are exchanged under the finger, and a browser never ends a touch whose target is gone.
    pointerEvents: 'box-only',
    // Android's usual wait for a scroll would take a press for one that began later.
    unstable_pressDelay: 0,
    onPressIn: () => void (isMeant.current = isReady()),
    onPress(event: GestureResponderEvent) {
      if (!(isByPointer(event) ? isMeant.current : isReady())) return;
      void triggerFeedback({ haptic: 'impactMedium' });
      act();
    },
  } as const;
}

function lapLabel({ isOpenStep, isFreeRun, isHill }: LapKind): string {
  if (isOpenStep && isHill) return strings.recordActivity.openHillLapEnd;
  if (isFreeRun) return strings.recordTreadmillActivity.newLap;
  return isOpenStep ? strings.recordActivity.openStepLapEnd : strings.recordTreadmillActivity.nextLap;
}

/** The row at the foot of a record screen. */
export function ControlRow({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  return <View style={[styles.row, !bottom && styles.offTheEdge]}>{children}</View>;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: SPACING.s8, paddingHorizontal: SPACING.s16, paddingTop: SPACING.s12 },
  offTheEdge: { marginBottom: SPACING.s16 },
  half: { flex: 1 },
  // On the narrowest phones the button beside it takes two lines.
  sameHeight: { flexGrow: 1 },
  // With the usual padding it takes two lines on a narrow phone.
  longLabel: { paddingHorizontal: SPACING.s8 },
});
