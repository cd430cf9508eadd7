import type { GetConnecetdAppsInfoQuery } from '@/api';

type Plan = NonNullable<NonNullable<GetConnecetdAppsInfoQuery['getActiveOrderV2']>['plan']>;
type Day = NonNullable<NonNullable<NonNullable<Plan['weeks']>[number]['days']>[number]>;
type RunDay = Extract<Day, { runTitle?: unknown }>;

export type ConnectedRunner = NonNullable<GetConnecetdAppsInfoQuery['userProfile']>;

const isRun = (day: Day): day is RunDay => 'runTitle' in day;

/** The Apple Watch only knows workouts in the newer format of steps. A run without any step has that format too. */
export const hasNewSteps = (plan: Plan | null | undefined): boolean =>
  !!plan?.weeks?.some((week) => week.days?.some((day) => isRun(day) && day.outdoor?.stepsV2 != null));

/** The next run of the plan's current week: when it reached a watch tells how fresh that watch is. */
export function nextRun(plan: Plan | null | undefined): RunDay | undefined {
  const days = plan?.weeks?.[plan.activeWeekIndex ?? 0]?.days;
  return days?.find((day): day is RunDay => isRun(day) && !day.completed);
}
