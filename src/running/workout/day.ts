import { LockedTypeV3 } from '@/api/enums';
import { isActiveDay } from '@/text/calendar';

type Maybe<T> = T | null | undefined;

/** Of a plan's days, only a run is called "Day". */
export function isRunDay<T extends object>(day: T | null | undefined): day is Extract<T, { __typename: 'Day' }> {
  return !!day && 'runTitle' in day && '__typename' in day && day.__typename === 'Day';
}

interface CompletionLimits {
  locked?: Maybe<{ lockedType?: Maybe<LockedTypeV3> }>;
  userLimits?: Maybe<{ workoutsCompleted?: Maybe<boolean> }>;
}

/** Whether ticks are out of the runner's reach: the account's limit is used up, or the week can only be looked at. */
export function isWeekCompletionDisabled({ locked, userLimits }: CompletionLimits): boolean {
  if (userLimits?.workoutsCompleted) return true;
  return locked?.lockedType === LockedTypeV3.FutureWeekViewable || locked?.lockedType === LockedTypeV3.NotActiveWeek;
}

interface TickedDay {
  completed?: Maybe<boolean>;
  skipped?: Maybe<boolean>;
}

interface TickedWeek<T> extends TickedDay {
  days?: Maybe<readonly T[]>;
}

/** The week's days as the server will answer once the week's tick has been pressed. */
export function getOptimisticDaysForWeekUpdate<T extends object>(week: TickedWeek<T>): T[] {
  return (week.days ?? []).map((day) => (isActiveDay(day) ? { ...day, ...tick(week, day) } : day));
}

function tick(week: TickedDay, day: TickedDay): TickedDay {
  if (week.skipped) return { skipped: false };
  if (week.completed) return { completed: false, skipped: false };
  return { completed: !day.skipped };
}
