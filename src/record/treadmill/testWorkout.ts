import { Coach, type Intensity } from '@/api/enums';
import type { StepV2 } from '@/api/generated/types';
import type { PlannedWorkoutMetadata } from '@/running/recording/metadata';

const DAY_ID = '3f6c1d52-8a47-4b09-9c3e-71d2a5e0b846_plan_week_2_TEMPO_0';
const TREADMILL_ID = `${DAY_ID}_treadmill`;

// In m/s.
const EASY = 2.4444444444444446;
const STEADY = 2.902173913043478;
const WALK = 1.42;

const paceInfo = (mps: number) => ({ __typename: 'PaceInfo', text: (mps * 3.6).toFixed(1), mps }) as const;

const band = (slow: number, average: number, fast: number): Partial<StepV2> => ({
  targetType: 'PACE',
  paces: {
    __typename: 'Paces',
    slow: paceInfo(slow),
    average: paceInfo(average),
    fast: paceInfo(fast),
    mwPace: 'pace 16',
  },
});

const TEMPO_BAND = band(2.861111111111111, 3, 3.138888888888889);
const FAST_BAND = band(2.961111111111111, 3.1, 3.238888888888889);

const km = (durationValue: number) =>
  ({ durationType: 'DISTANCE', durationValueType: 'KILOMETER', durationValue }) as const;
const seconds = (durationValue: number) => ({ durationType: 'TIME', durationValueType: null, durationValue }) as const;

const step = (intensity: Intensity, description: string, treadSpeedMPS: number, more: Partial<StepV2>) => ({
  __typename: 'StepV2' as const,
  type: 'WorkoutStep' as const,
  steps: null,
  repeatValue: null,
  speedDesc: null,
  treadSpeedDis: null,
  targetType: null,
  paces: null,
  treadIncline: false,
  intensity,
  description,
  treadSpeedMPS,
  ...more,
});

const REST = step('REST', '60s rest', WALK, seconds(60));

const STEPS = [
  step('WARMUP', '200m warm up', EASY, km(0.2)),
  step('ACTIVE', '200m @ 10.8kph', 3, { ...km(0.2), ...TEMPO_BAND }),
  REST,
  step('ACTIVE', '100m @ 10.8kph', 3, { ...km(0.1), ...TEMPO_BAND, treadIncline: true }),
  step('ACTIVE', '100m @ 11.16kph', 3.1, { ...km(0.1), ...FAST_BAND }),
  REST,
  step('ACTIVE', '60s @ 10.45kph', STEADY, seconds(60)),
  REST,
  step('ACTIVE', '30s @ 10.45kph', STEADY, seconds(30)),
  step('ACTIVE', '30s @ 10.8kph', 3, { ...seconds(30), treadIncline: true }),
  REST,
  step('COOLDOWN', '200m cool down', EASY, km(0.2)),
];

/** For trying a treadmill out without a plan: every kind of step in about eleven minutes. */
export const CUSTOMER_WORKOUT: PlannedWorkoutMetadata = {
  weekIndex: 2,
  weekTitle: 'Week 2',
  planDetails: {
    id: 'EIGHT_WEEK_5K_IMPROVEMENT',
    planLength: 8,
    description: 'Eight weeks of easy runs, tempo runs and intervals towards a faster 5K.',
    shortPlanName: '',
  },
  day: {
    __typename: 'Day',
    id: DAY_ID,
    day: 'WEDNESDAY',
    weekIndex: 2,
    runType: 'TEMPO',
    runTitle: 'Test Workout',
    distanceFormatted: '5km',
    distance: 5,
    durationFormatted: 'N/A',
    duration: [1869, 2020],
    description: 'Test Workout.',
    workoutName: 'Test Workout',
    comment: 'This is a test workout.',
    coach: Coach.Sanve,
    treadmill: {
      __typename: 'Speed',
      id: TREADMILL_ID,
      description: 'Test Workout',
      comment: 'Test Workout',
      stepsV2: STEPS.map((made, stepOrder) => ({ ...made, id: `${TREADMILL_ID}_${stepOrder}`, stepOrder })),
    },
    lockedV2: { __typename: 'LockedV2', isLocked: false, lockedType: 'NOT_LOCKED' },
    lockedV3: { __typename: 'LockedV3', isLocked: false, lockedType: 'NOT_LOCKED' },
  },
};
