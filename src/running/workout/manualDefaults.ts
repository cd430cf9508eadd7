import {
  type ActivityType,
  DurationType,
  DurationValueType,
  type RunType,
  type UnitOfMeasurementV2,
} from '@/api/enums';
import { roundToDecimalPlace } from '@/text/numbers';
import { ONE_SEC_MS } from '@/text/time';

import { type ManualActivityForm, startedAgo } from '../activity/manualForm';
import { cumulativeLapsDistance, cumulativeLapsDuration, type ManualActivityLap } from '../activity/manualLaps';
import {
  convertDistanceToMeters,
  convertDurationTypeToMeters,
  type FlattenedStep,
  flattenWorkoutStepsCombineRest,
} from './steps';

type Maybe<T> = T | null | undefined;

/** Metres or seconds, at metres per second. */
type ParsedStep = { distance: number; speed: number } | { time: number; speed: number };

interface StepLists {
  outdoorSteps: readonly FlattenedStep[];
  treadmillSteps: readonly FlattenedStep[];
}

/** Steps without a pace of their own take the treadmill's speed; those without either make no lap. */
function parseSteps({ outdoorSteps, treadmillSteps }: StepLists): ParsedStep[] {
  return outdoorSteps.slice(0, treadmillSteps.length).flatMap((step, index): ParsedStep[] => {
    const speed = step.paces?.average?.mps ?? treadmillSteps[index]?.treadSpeedMPS ?? 0;
    if (speed <= 0) return [];
    if (step.durationType === DurationType.Time) return [{ time: step.durationValue ?? 0, speed }];
    if (step.durationType !== DurationType.Distance && step.durationType !== DurationType.Open) return [];
    const distance = convertDurationTypeToMeters({
      durationType: DurationType.Distance,
      durationValue: step.durationValue ?? 0,
      durationValueType: step.durationValueType ?? DurationValueType.Kilometer,
    });
    return [{ distance, speed }];
  });
}

function buildLapsFromParsedSteps({ steps }: { steps: readonly ParsedStep[] }): ManualActivityLap[] {
  return steps
    .filter(({ speed }) => speed > 0)
    .map((step) => {
      const distance = 'distance' in step ? step.distance : roundToDecimalPlace(step.speed * step.time, 1);
      const time = 'time' in step ? step.time : Math.round(step.distance / step.speed);
      return { distance: Math.max(0, distance), totalTime: Math.max(0, time), averageSpeed: step.speed };
    });
}

/** None for a run with steps of no set length, such as the jog back down a hill: their laps would be empty. */
function buildLapsFromSteps({ outdoorSteps = [], treadmillSteps = [] }: Partial<StepLists>) {
  if (outdoorSteps.length < 2 || treadmillSteps.length < 2) return [];
  const laps = buildLapsFromParsedSteps({ steps: parseSteps({ outdoorSteps, treadmillSteps }) });
  return laps.every(({ distance, totalTime }) => distance > 0 && totalTime > 0) ? laps : [];
}

type Steps = Maybe<{ stepsV2?: Maybe<Parameters<typeof flattenWorkoutStepsCombineRest>[0]> }>;

type Texts = `${'mobility' | 'pilates' | 'strength'}${'Title' | 'Description'}` | 'runTitle' | 'description';

/** A planned day of any kind, or a one-off workout. */
interface Workout extends Partial<Record<Texts, Maybe<string>>> {
  __typename?: string;
  id: string;
  runType?: Maybe<RunType>;
  /** In the runner's unit. */
  distance?: Maybe<number>;
  /** Seconds. */
  duration?: Maybe<readonly Maybe<number>[]>;
  outdoor?: Steps;
  treadmill?: Steps;
}

const lasting = (duration: number) => ({ duration, ...startedAgo(Math.round(duration * ONE_SEC_MS)) });

const flatten = (steps: Steps) => (steps?.stepsV2 ? flattenWorkoutStepsCombineRest(steps.stepsV2) : undefined);

function defaultsOfRun(day: Workout, uom: UnitOfMeasurementV2): Partial<ManualActivityForm> {
  const outdoorSteps = flatten(day.outdoor);
  const laps = buildLapsFromSteps({ outdoorSteps, treadmillSteps: flatten(day.treadmill) });
  // A single lap seldom matches the day's totals, and would stand in the way of saving.
  const totals =
    laps.length > 1
      ? { laps, distance: cumulativeLapsDistance(laps), ...lasting(cumulativeLapsDuration(laps)) }
      : {
          laps: [],
          distance: roundToDecimalPlace(convertDistanceToMeters(day.distance ?? 0, uom), 1),
          ...lasting(Math.round(day.duration?.[0] ?? 0)),
        };
  return {
    ...totals,
    runType: day.runType ?? undefined,
    name: day.runTitle ?? '',
    description: day.description ?? '',
    flattenedSteps: outdoorSteps,
    workoutId: day.id,
  };
}

/** What `buildNewActivity` is given for a workout that was done as planned and has just ended. */
export function createDefaultsFromWorkout({
  day,
  uom,
  activityType,
}: {
  day: Workout;
  uom: UnitOfMeasurementV2;
  activityType: ActivityType;
}): Partial<ManualActivityForm> {
  if (day.__typename === 'Day' && 'runTitle' in day) return { activityType, ...defaultsOfRun(day, uom) };

  const kind = (['mobility', 'pilates', 'strength'] as const).find((each) => `${each}Title` in day);
  if (!kind) return { activityType };
  const duration = day.duration?.[0];
  return {
    activityType,
    name: day[`${kind}Title`] ?? '',
    description: day[`${kind}Description`] ?? '',
    workoutId: day.id,
    ...(duration ? lasting(duration) : undefined),
  };
}
