import type { UnitOfMeasurementV2 } from '@/api/enums';
import { MAX_WEEKLY_MILEAGE } from '@/running/plan/rules/constants';
import { convertMetersRounded } from '@/text/units';

type Maybe<T> = T | null | undefined;

export interface DistanceDay {
  __typename?: string;
  runTitle?: Maybe<string>;
  completed?: Maybe<boolean>;
  distance?: Maybe<number>;
  linkedActivitiesV2?: Maybe<
    readonly Maybe<{ __typename?: string; summary?: Maybe<{ __typename?: string; distance?: Maybe<number> }> }>[]
  >;
}

export interface DistanceWeek {
  totalDistance?: Maybe<number>;
  days?: Maybe<readonly DistanceDay[]>;
}

const sum = (numbers: readonly Maybe<number>[]): number =>
  numbers.reduce<number>((total, number) => total + (number ?? 0), 0);

const completedRuns = (days: Maybe<readonly DistanceDay[]>): readonly DistanceDay[] =>
  days?.filter((day) => 'runTitle' in day && day.completed === true) ?? [];

/** Planned distances, in the plan's unit and not rounded. */
export const calculatedCompletedPlanDistance = (weeks: Maybe<readonly DistanceWeek[]>) => ({
  total: sum(weeks?.map((week) => week.totalDistance) ?? []),
  completed: sum(weeks?.flatMap((week) => completedRuns(week.days).map((day) => day.distance)) ?? []),
});

/** What the runner has run in one week: as recorded where a recording is linked, else as planned. */
export function calculateActualWeeklyDistanceComplete(
  days: Maybe<readonly DistanceDay[]>,
  unit?: Maybe<UnitOfMeasurementV2>,
): number {
  const distances = completedRuns(days).map(({ linkedActivitiesV2: activities, distance }) =>
    unit && activities?.length
      ? sum(activities.map((activity) => convertMetersRounded(activity?.summary?.distance, unit, 1)))
      : distance,
  );
  return Math.min(sum(distances), MAX_WEEKLY_MILEAGE);
}
