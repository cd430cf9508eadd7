import { profileOf } from '../account/profiles.ts';
import { activitiesOfWorkout } from '../activity/links.ts';
import type { RunnerContext } from '../context.ts';
import { ASSUMED_FIVE_K } from '../plan/index.ts';
import { watchStamps } from '../service/connections.ts';
import type { Surroundings } from '../workout/views.ts';
import { exerciseNotes, type Workout } from '../workout/workouts.ts';
import { fastestOnTreadmill } from './form.ts';

const unitOf = (context: RunnerContext) => profileOf(context).unitOfMeasurementV2 ?? 'KILOMETERS';

export const OPEN = { isLocked: false, lockedType: 'NOT_LOCKED', unlockedInDays: null } as const;

/** What a one-off run looks like depends on the runner alone. */
export function ownSurroundings(context: RunnerContext): Surroundings {
  const { speedTarget, workoutSettings } = profileOf(context);
  const { runner } = context;
  return {
    address: context.address,
    steps: {
      unit: unitOf(context),
      speedTarget: speedTarget === 'RPE' || workoutSettings.paceTargets ? speedTarget : 'WORDS',
      openWarmup: workoutSettings.openWarmup,
      trackIntervals: workoutSettings.trackIntervals,
      paceTargetsEasyRun: workoutSettings.paceTargetsEasyRun,
    },
    terrain: 'FLAT',
    fiveKSeconds: ({ oneOff }: Workout) => oneOff?.fiveKSeconds ?? ASSUMED_FIVE_K,
    fastestOnTreadmill: fastestOnTreadmill(context),
    lockOf: () => OPEN,
    linkedTo: ({ id }) => activitiesOfWorkout(context, id),
    noteOf: (exercise) => exerciseNotes(context).get(`${runner}_${exercise}`)?.note ?? null,
    watches: watchStamps(context),
  };
}
