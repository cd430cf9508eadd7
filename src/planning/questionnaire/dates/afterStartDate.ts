import type { OnboardingParams } from '@/running/questions/answers';
import { type CalendarDay, weekdayOf } from '@/services/calendarDay';
import { ROUTE_HOW_LONG_PLAN_ONBOARDING, type RouteTarget } from '@/services/routes';
import { WEEKDAYS } from '@/text/constants/days';

import { unitsOrPlanReady } from '../nextStep';
import type { OnboardingDefaults } from '../useOnboardingDefaults';
import { nextMondayAfter } from './days';

/** With no day to run on left in its first week, a plan begins on the next Monday. */
function firstDayOf({ startDate, daysAvailable = [], overrideStartDay }: OnboardingParams): CalendarDay | undefined {
  if (!startDate || daysAvailable.length === 0 || overrideStartDay) return startDate;
  const hasRun = daysAvailable.some((day) => WEEKDAYS.indexOf(day) >= weekdayOf(startDate));
  return hasRun ? startDate : nextMondayAfter(startDate);
}

/** A race ends the plan; without one its length is asked. */
export function afterStartDate(given: OnboardingParams, defaults: OnboardingDefaults): RouteTarget {
  const answers = { ...given, startDate: firstDayOf(given) };
  return answers.raceDate
    ? unitsOrPlanReady({ ...answers, endDate: answers.raceDate }, defaults)
    : { route: ROUTE_HOW_LONG_PLAN_ONBOARDING, params: answers };
}
