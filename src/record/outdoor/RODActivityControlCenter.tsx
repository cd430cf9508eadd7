import { useLayoutEffect, useRef } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';

import { clock } from '@/platform/clock';
import { ActivityStatus } from '@/running/recording/model';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { OUT_OF_REACH } from '@/ui/outOfReach';
import { useMeasuredHeight } from '@/ui/useMeasuredHeight';

import { ActivityControlCenter, ControlRow, type LapKind } from '../components/ActivityControlCenter';
import { activityControlTestIDs } from '../components/testIDs';
import { useRecordActivitySelector } from '../RecordActivityProvider';

interface RODActivityControlCenterProps extends LapKind {
  activityStatus: ActivityStatus;
  activityReady: boolean;
  countdownRunning: boolean;
  startButtonEnabled: boolean;
  onPressStart(): void;
  /** The run has been stopped. */
  onPressFinish(): void;
  onLayout(event: LayoutChangeEvent): void;
}

/** Start, then Cancel while the recorder waits for the first steps, then the run's two buttons. */
export function RODActivityControlCenter({
  activityStatus,
  activityReady,
  countdownRunning,
  startButtonEnabled,
  onPressStart,
  onPressFinish,
  onLayout,
  ...lapKind
}: RODActivityControlCenterProps) {
  const { gpsEnabled, lapIndex, stop, pause, resume, lap, cancelStartOnMotion } = useRecordActivitySelector(
    ({ gpsEnabled, currentStepIndex, stop, pause, resume, lap, cancelStartOnMotion }) => ({
      gpsEnabled,
      lapIndex: currentStepIndex,
      stop,
      pause,
      resume,
      lap,
      cancelStartOnMotion,
    }),
  );
  const isFinishing = useRef(false);
  const { notePress, isSecondTap } = useDoubleTapGuard(activityStatus);

  async function finish() {
    if (isFinishing.current) return;
    isFinishing.current = true;
    await stop();
    isFinishing.current = false;
    onPressFinish();
  }

  return (
    <View onLayout={onLayout} {...(countdownRunning && OUT_OF_REACH)}>
      {activityStatus === ActivityStatus.INACTIVE ? (
        <ControlRow>
          <AppButton
            {...WIDE_BUTTON}
            disabled={!startButtonEnabled || countdownRunning || !activityReady}
            onPress={() => {
              notePress();
              onPressStart();
            }}
            testID={activityControlTestIDs.startButton}
          >
            {strings.recordActivity.start}
          </AppButton>
        </ControlRow>
      ) : activityStatus === ActivityStatus.WAITING_START ? (
        <ControlRow>
          <AppButton {...WIDE_BUTTON} onPress={() => isSecondTap() || cancelStartOnMotion()}>
            {strings.recordActivity.cancel}
          </AppButton>
        </ControlRow>
      ) : (
        <ActivityControlCenter
          {...lapKind}
          activityStatus={activityStatus}
          lapIndex={lapIndex}
          disableResume={activityStatus === ActivityStatus.PAUSED && !gpsEnabled}
          onPressPause={() => isSecondTap() || pause(true)}
          onPressResume={() => {
            notePress();
            void resume(true);
          }}
          onPressNextLap={lap}
          onPressFinish={() => void finish()}
        />
      )}
    </View>
  );
}

const DOUBLE_TAP_MS = 400;

/** Cancel and Pause take the place of Start and Resume: a second tap would send the runner off with nothing recording. */
function useDoubleTapGuard(status: ActivityStatus) {
  const isPressed = useRef(false);
  const replacedAt = useRef(-Infinity);
  useLayoutEffect(() => {
    if (isPressed.current) replacedAt.current = clock.now();
    isPressed.current = false;
  }, [status]);
  return {
    notePress: () => void (isPressed.current = true),
    isSecondTap: () => Math.abs(clock.now() - replacedAt.current) < DOUBLE_TAP_MS,
  };
}

export function useActivityControlCenterHeight() {
  const [activityControlCenterHeight, onLayoutActivityControlCenter] = useMeasuredHeight();
  return { activityControlCenterHeight, onLayoutActivityControlCenter };
}

const styles = StyleSheet.create({ wide: { flex: 1 } });

const WIDE_BUTTON = { type: 'action', haptic: 'impactMedium', containerStyle: styles.wide } as const;
