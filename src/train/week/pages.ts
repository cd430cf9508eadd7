import type { PlanOrder, PlanWeek } from '@/running/plan/data/usePlan';
import { PLAN_COMPLETED } from '@/running/plan/rules/constants';

/** Stands after the last week of a completed plan. */
export interface ClosingWeek {
  id: typeof PLAN_COMPLETED;
  weekIndex: number;
}

export type WeekPage = PlanWeek | ClosingWeek;

type Plan = Pick<NonNullable<PlanOrder['plan']>, 'completed' | 'activeWeekIndex' | 'weeks'>;

/** Weeks count from 1, pages from 0. */
export const pageOfWeek = (pages: readonly WeekPage[], weekIndex: number | undefined): number =>
  pages.findIndex((week) => week.weekIndex === weekIndex);

/** The week view's pages, the one that counts as current (-1 for none) and the one to open. */
export function pagesOf({ completed, activeWeekIndex, weeks: planWeeks }: Plan, requestedWeek?: number) {
  const weeks = planWeeks ?? [];
  const pages: readonly WeekPage[] = completed
    ? [...weeks, { id: PLAN_COMPLETED, weekIndex: weeks.length + 1 }]
    : weeks;
  const active = activeWeekIndex ?? 0;
  const activePage = pageOfWeek(weeks, active + 1);
  // A completed plan has left its active week behind.
  const currentWeekPage = !completed ? activePage : active >= weeks.length ? weeks.length : activePage + 1;
  const requested = pageOfWeek(pages, requestedWeek);
  return { pages, currentWeekPage, openingPage: requested >= 0 ? requested : Math.max(0, currentWeekPage) };
}
