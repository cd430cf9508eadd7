import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ActivityStatus } from '@/running/recording/model';
import { strings } from '@/text';
import { AppButton, type AppButtonSize } from '@/ui/AppButton';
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
  size?: AppButtonSize;
  disableResume?: boolean;
  onPressPause(): void;
  onPressResume(): void;
  onPressNextLap(): void;
  onPressFinish(): void;
}

const LAP_HOLD_MS = 500;

/** Pause or resume, beside the button that has to be held: it ends the lap or, in a pause, the run. */
export function ActivityControlCenter({
  activityStatus,
  size = 'medium',
  disableResume,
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

  return (
    <ControlRow>
      <AppButton
        size={size}
        haptic="impactMedium"
        allowsFontScaling={false}
        disabled={disableResume}
        iconLeft={<Icon name={isStopped ? 'play' : 'pause'} size={SPACING.s22} />}
        onPress={() => (isStopped ? onPressResume() : onPressPause())}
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
