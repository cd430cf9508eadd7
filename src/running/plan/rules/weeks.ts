import { type EstimatedRaceTimeTypeV2, LockedTypeV3, RunType } from '@/api/enums';

import { PLAN_COMPLETED } from './constants';

type Maybe<T> = T | null | undefined;

interface PlanDay {
  __typename?: string;
  runTitle?: Maybe<string>;
  runType?: Maybe<RunType>;
  strengthTitle?: Maybe<string>;
  completed?: Maybe<boolean>;
}

interface PlanWeek {
  id?: string;
  completed?: Maybe<boolean>;
  lockedV3?: Maybe<{ isLocked?: Maybe<boolean>; lockedType?: Maybe<LockedTypeV3> }>;
  days?: Maybe<readonly PlanDay[]>;
}

/** The week that the app adds after the last one of a plan. */
export const isCongratsWeek = (week: PlanWeek): boolean => week.id?.toUpperCase() === PLAN_COMPLETED;

export const isRaceWeek = (week: PlanWeek): boolean =>
  !!week.days?.some((day) => 'runTitle' in day && day.runType === RunType.Race);

export const isWeekPartiallyCompleted = (week: PlanWeek): boolean =>
  !!week.days?.some((day) => ('runTitle' in day || 'strengthTitle' in day) && day.completed);

/** Whether the runner may open the week's days. A race can always be prepared for. */
export function isViewableWeek(week: PlanWeek): boolean {
  if (isCongratsWeek(week) || isRaceWeek(week)) return true;
  switch (week.lockedV3?.lockedType) {
    case LockedTypeV3.NotActiveWeek:
    case LockedTypeV3.FutureWeekViewable:
      return true;
    case LockedTypeV3.PastWeekLocked:
    case LockedTypeV3.LastWeekSkipped:
      return !!week.completed || isWeekPartiallyCompleted(week);
    default:
      return !week.lockedV3?.isLocked;
  }
}

interface PlanOnTheWay {
  completed?: Maybe<boolean>;
  activeWeekIndex?: Maybe<number>;
  weeks?: Maybe<readonly unknown[]>;
}

/** Those before the active one; all of a completed plan. */
export const countWeeksDone = (plan: Maybe<PlanOnTheWay>): number =>
  (plan?.completed ? plan.weeks?.length : plan?.activeWeekIndex) ?? 0;

interface RaceTimeQuestion {
  activeWeekIndex?: Maybe<number>;
  weeks?: Maybe<readonly { estCurrentRaceTimesV2?: Maybe<readonly RaceTime[]> }[]>;
  estRaceTimeType?: Maybe<EstimatedRaceTimeTypeV2>;
}

interface RaceTime {
  key?: Maybe<EstimatedRaceTimeTypeV2>;
  display?: Maybe<string>;
}

/** What the runner could race in the active week, as a text. */
export function getRaceTimeInfo({ activeWeekIndex, weeks, estRaceTimeType }: RaceTimeQuestion) {
  if (!estRaceTimeType) return undefined;
  const times = weeks?.[activeWeekIndex ?? 0]?.estCurrentRaceTimesV2;
  const estRaceTime = times?.find(({ key }) => key === estRaceTimeType)?.display;
  return estRaceTime ? { estRaceTimeType, estRaceTime } : undefined;
}
