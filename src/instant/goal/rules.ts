import type { GetInstantWorkoutBenchmarkQuery } from '@/api';
import { ActivityType, type EstimatedRaceTimeTypeV2, RunType } from '@/api/enums';
import { getEstimatedRaceTimeTypeDistance } from '@/running/questions/raceTime';
import { type CalendarDay, dayOf, daysBetween } from '@/services/calendarDay';
import type { InstantWorkoutRunGoal } from '@/services/routes';
import { getSecondsFromTimeString } from '@/text/time';
import { METERS_PER_KM } from '@/text/units';

export interface Bounds {
  min: number;
  max: number;
}

export const isRunTypeWorkoutType = (workoutType: string | undefined): workoutType is RunType =>
  Object.values<unknown>(RunType).includes(workoutType);

type Workout = Pick<InstantWorkoutRunGoal, 'activityType' | 'workoutType'>;

const isRun = ({ activityType }: Workout) =>
  activityType === ActivityType.Run || activityType === ActivityType.IndoorRun;

const PACED_BY_BENCHMARK: readonly RunType[] = [
  RunType.Intervals,
  RunType.TaperIntervals,
  RunType.Tempo,
  RunType.Hills,
  RunType.LongRun,
  RunType.EasyRun,
];

export const shouldRenderGoalCard = (workout: Workout) => isRun(workout) && workout.workoutType !== RunType.Race;
export const shouldRenderRaceDistanceCard = (workout: Workout) =>
  isRun(workout) && workout.workoutType === RunType.Race;
export const shouldRenderTargetCard = shouldRenderRaceDistanceCard;
export const shouldRenderDifficultyCard = (workout: Workout) =>
  isRun(workout) && workout.workoutType === RunType.LongRun;
export const shouldRenderBenchmarkCard = (workout: Workout) =>
  isRun(workout) && PACED_BY_BENCHMARK.includes(workout.workoutType);

const LONGEST_SECONDS = 36_000;
/** Metres per second. Whoever runs this much faster or slower than the benchmark still ends within the distances. */
const SPEED_MARGIN = 0.25;

/** The seconds that the shortest and the longest run of a type take, which are given in kilometres. */
export function getDurationBounds(mileage: Bounds, benchmarkDistance: number, benchmarkTime = 0): Bounds {
  if (!benchmarkDistance || !benchmarkTime) return { min: 0, max: LONGEST_SECONDS };
  const speed = benchmarkDistance / benchmarkTime;
  const withMargin = (margin: number) => ({
    min: Math.floor((mileage.min * METERS_PER_KM) / (speed - margin)),
    max: Math.ceil((mileage.max * METERS_PER_KM) / (speed + margin)),
  });
  const narrowed = withMargin(SPEED_MARGIN);
  if (speed > SPEED_MARGIN && narrowed.min <= narrowed.max) return narrowed;
  // At a slow benchmark the margin takes up the whole range.
  const { min, max } = withMargin(0);
  return { min: Math.min(min, LONGEST_SECONDS), max: Math.min(max, LONGEST_SECONDS) };
}

const INACTIVE_AFTER_DAYS = 31;

export interface PlanBenchmark {
  /** Why the plan's estimate isn't offered. */
  missing?: 'noPlan' | 'inactive';
  /** In seconds. */
  time?: number;
  type?: EstimatedRaceTimeTypeV2;
  /** This week's estimate for each distance; 0 where the plan gives none. */
  planBenchmarkTimes?: Record<EstimatedRaceTimeTypeV2, number>;
}

/** The race time that the plan is built on, for as long as the runner follows the plan. */
export function getPlanBenchmark(data: GetInstantWorkoutBenchmarkQuery | undefined, today: CalendarDay): PlanBenchmark {
  if (!data) return {};
  const order = data.getActiveOrderV2;
  if (!order) return { missing: 'noPlan' };
  const lastActive = data.userProfile?.lastActive;
  if (lastActive && daysBetween(dayOf(lastActive), today) >= INACTIVE_AFTER_DAYS) return { missing: 'inactive' };
  const { estimatedRaceTime: time, estimatedRaceTimeType: type } = order;
  // Over a distance that this app doesn't know, a time says nothing.
  if (!time || !type || !getEstimatedRaceTimeTypeDistance(type)) return {};

  const week = order.plan?.weeks?.[order.plan.activeWeekIndex ?? 0];
  const times = { FIVE_K: 0, HALF: 0, MARATHON: 0, MILE: 0, TEN_K: 0 };
  for (const { key, secs } of week?.estCurrentRaceTimesV2 ?? []) if (key && secs) times[key] = secs;
  return {
    time: getSecondsFromTimeString(time),
    type,
    planBenchmarkTimes: week && times,
  };
}
