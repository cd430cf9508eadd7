import type { DaysOfWeek } from '@/api/enums';
import type { CalendarDay } from '@/services/calendarDay';
import { strings } from '@/text';
import { DAYS_OF_WEEK_MAP } from '@/text/constants/days';
import type { AppRadioOption } from '@/ui/AppRadioGroup';

import { addWeeks, sundayOf } from '../dates/days';
import { validateV1PlanLength, validateV1RaceDay } from '../dates/raceDay';

export const whenRaceDayScreenTestIDs = { screen: 'when-race-day-screen' };

export const createRaceDayOptions = (): AppRadioOption<DaysOfWeek>[] =>
  (['SATURDAY', 'SUNDAY'] as const).map((value) => ({
    value,
    label: DAYS_OF_WEEK_MAP[value],
    testID: value.toLowerCase(),
  }));

/** A race on a working day moves to that week's Sunday. */
const onWeekend = (day: CalendarDay): CalendarDay => (validateV1RaceDay(day) ? day : sundayOf(day));

export const calculateDefaultRaceDate = (fallback: CalendarDay, date?: CalendarDay): CalendarDay =>
  date ? onWeekend(date) : fallback;

/** Says that a race comes too early or too late for a plan that ends on `planRaceDate`. It only informs. */
export function planLengthMessage(raceDate: CalendarDay, planRaceDate: CalendarDay, planLength: number) {
  const { errors } = strings.whenRaceDay;
  const fit = validateV1PlanLength(raceDate, planRaceDate);
  if (fit.raceDateShorterThanPlan) return errors.raceDateShorterThanPlan(planLength);
  return fit.planStartFarAway ? errors.planStartFarAway(fit.weeksBeforePlan) : undefined;
}

const FURTHEST_WEEKS = 5 * 52;
const LONGEST_PLAN_WEEKS = 53;

/** As far as the server goes. A plan that has begun keeps its start, and grows towards the race. */
export const latestRaceDate = (today: CalendarDay, planStart?: CalendarDay): CalendarDay =>
  planStart && planStart <= today
    ? sundayOf(addWeeks(planStart, LONGEST_PLAN_WEEKS - 1))
    : addWeeks(today, FURTHEST_WEEKS);
