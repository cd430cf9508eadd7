import { useEffect, useRef, useState } from 'react';

import { PlanChangedError, SpeedTarget, useOverrideSpeedTargetForWorkoutMutation } from '@/api';
import { clock } from '@/platform/clock';
import { DEFAULT_V2_TERRAIN } from '@/running/terrain/terrain';
import { showTickToast, tellOfFailure } from '@/running/workout/tickFeedback';
import type { WatchTimes } from '@/running/workout/watchSync';
import { logger } from '@/services/logger';
import { strings } from '@/text';
import { LoadingOverlayScreen } from '@/ui/LoadingOverlayScreen';
import { Toast } from '@/ui/Toast';

import type { RunDay } from './describeDay';
import { updatedWatches } from './watches';
import { WorkoutTargetToggleCard } from './WorkoutTargetToggleCard';

interface TargetSwitchProps {
  run: RunDay;
  /** What the runner goes by on other days. */
  usualTarget?: SpeedTarget | null;
}

const texts = strings.trainDayDetailScreen.switchWorkout;

/** Shows where a run suits another kind of target than the runner's usual one, and has the server rewrite its steps. */
export function TargetSwitch({ run, usualTarget }: TargetSwitchProps) {
  const [override, { loading }] = useOverrideSpeedTargetForWorkoutMutation({
    refetchQueries: ['GetAppleWatchWorkouts', 'GetDayDetail'],
    awaitRefetchQueries: true,
  });
  const [chosen, setChosen] = useState<boolean>();
  const [overrideTime, setOverrideTime] = useState(0);
  useWatchNotice(run.completed ? {} : run, overrideTime);

  const proposed = run.preferredSpeedTarget;
  if (!proposed || proposed === usualTarget) return null;

  const toggle = async (isOn: boolean) => {
    const newSpeedTarget = isOn ? proposed : (usualTarget ?? SpeedTarget.Rpe);
    const sentAt = clock.now();
    setChosen(isOn);
    try {
      await override({ variables: { input: { workoutId: run.id, newSpeedTarget } } });
      setOverrideTime(sentAt);
    } catch (error) {
      logger.error('(App) Error overriding speed target for workout', error);
      // The server may have switched, and only the rewritten run be missing yet.
      setChosen(undefined);
      if (error instanceof PlanChangedError) tellOfFailure(error);
      else showTickToast({ type: 'error', text1: texts.errorSyncing });
    }
  };

  return (
    <>
      <WorkoutTargetToggleCard
        onToggle={toggle}
        preferredSpeedTargetAvailable={proposed}
        speedTargetSwitchEnabled={chosen ?? run.speedTargetOverride === proposed}
        runType={run.runType}
        terrain={run.terrain ?? DEFAULT_V2_TERRAIN}
      />
      <LoadingOverlayScreen isOpen={loading} />
    </>
  );
}

const NOTICE_MS = 3000;

const msOf = (time?: string | null) => (time ? new Date(time).getTime() : 0);

/** Tells, once for each switch, which watches have received the rewritten run. */
function useWatchNotice({ corosUpdatedAt, garminUpdatedAt, suuntoUpdatedAt }: WatchTimes, overrideTime: number) {
  const toldOf = useRef(0);
  useEffect(() => {
    if (overrideTime === toldOf.current) return;
    const watches = updatedWatches({
      corosUpdatedAt: msOf(corosUpdatedAt),
      garminUpdatedAt: msOf(garminUpdatedAt),
      suuntoUpdatedAt: msOf(suuntoUpdatedAt),
      oldTimestamp: overrideTime,
    });
    if (watches.length === 0) return;
    toldOf.current = overrideTime;
    Toast.show({ type: 'success', text1: texts.watchSync(watches), visibilityTime: NOTICE_MS });
  }, [corosUpdatedAt, garminUpdatedAt, suuntoUpdatedAt, overrideTime]);
}
