import type { DaysOfWeek } from '@/api/enums';
import { addDays, type CalendarDay, mondayOf, weeksBetween } from '@/services/calendarDay';
import { today } from '@/services/today';
import { strings } from '@/text';
import { dateToDaysOfWeek } from '@/text/calendar';
import { PLAN_LENGTH_RANGE } from '@/text/constants/plans';
import type { AppRadioOption } from '@/ui/AppRadioGroup';
import type { Themes } from '@/ui/theme';

import { V2_PLAN_LENGTH_RANGE } from '../planModel';
import { addWeeks, dayText, isWithin, later, nextMondayAfter, type Range, sundayOf, sundayWeeksBetween } from './days';
import { validateV2RaceDay } from './raceDay';
import {
  forEachLength,
  generateCellGradient,
  getPlanLengthRecommendations,
  type LengthInfoMap,
  type Recommendation,
  RECOMMENDATIONS,
} from './recommendedLengths';

/*
 * A plan's weeks are counted in three ways, which differ by one around weekends:
 * `getPlanLengthInWeeks` for labels, `countOfferedWeeks` for what is offered, `countWarnedWeeks` for warnings.
 */

export type StartChoice = 'now' | Recommendation | 'custom';

interface Start {
  day: CalendarDay;
}

/** Two options may name the same day, so their values say which option they are. */
export type StartOption = AppRadioOption<StartChoice> & Start;

/** The days on which the server lets a plan begin. */
export type StartWindow = Partial<Range<CalendarDay>>;

type StartMap = LengthInfoMap<CalendarDay | undefined>;

const GRADIENT_WIDTHS = { long: 60, medium: 50, short: 40 };

const countOfferedWeeks = (end: CalendarDay, start: CalendarDay) => sundayWeeksBetween(start, end);

/** The weeks from the start's through the race's; a start on Sunday leaves its own out. */
const countWarnedWeeks = (end: CalendarDay, start: CalendarDay) => sundayWeeksBetween(start, sundayOf(end));

/** Lengths are counted back from here, so that the short week of a race up to Wednesday comes on top. */
export const anchorOf = (raceDay: CalendarDay) => addDays(raceDay, 4);

export const createLengthInfoMap = (anchor?: CalendarDay): StartMap =>
  forEachLength((weeks) => ({
    label: strings.whatStartDate.options.planLengthPlan(weeks),
    date: anchor && mondayOf(addWeeks(anchor, -weeks)),
  }));

/** The three days that count as starting now. */
export function createQuickStarts(day: CalendarDay) {
  const days = { today: day, tomorrow: addDays(day, 1), monday: nextMondayAfter(day) };
  return (['today', 'tomorrow', 'monday'] as const).map((value) => ({
    value,
    label: strings.whatStartDate.options[value],
    testID: value,
    day: days[value],
  }));
}

export type QuickStart = ReturnType<typeof createQuickStarts>[number];

interface DefaultStartFields {
  startDate: CalendarDay;
  endDate?: CalendarDay;
  lengthInfoMap: StartMap;
  raceDistance?: number;
}

/** For a race too far off to begin now, the start of a plan of medium length. */
export function determineDefaultStartDate({ startDate, endDate, lengthInfoMap, raceDistance }: DefaultStartFields) {
  if (!endDate || weeksBetween(startDate, endDate) < V2_PLAN_LENGTH_RANGE.max) return startDate;
  return lengthInfoMap[getPlanLengthRecommendations(raceDistance ?? 0).medium].date ?? startDate;
}

/** The recommended starts that are still to come. */
export function generatePlanLengthOptions(
  distanceGoal: number | undefined,
  theme: Themes,
  minDate: CalendarDay,
  lengthInfoMap: StartMap,
): StartOption[] {
  const lengths = getPlanLengthRecommendations(distanceGoal);
  const options = RECOMMENDATIONS.flatMap((value) => {
    const { label, date } = lengthInfoMap[lengths[value]];
    if (!date) return [];
    return {
      value,
      day: date,
      label,
      info: strings.whatStartDate.info[value],
      upperInfo: dayText(date),
      gradient: generateCellGradient(theme),
      gradientWidthPercentage: GRADIENT_WIDTHS[value],
      testID: label,
    };
  });
  return getFilteredPlanLengthOptions(options, minDate);
}

const getFilteredPlanLengthOptions = <T extends Start>(options: T[], minDate: CalendarDay) =>
  options.filter(({ day }) => day >= minDate);

const checkIfValidStartDate = (endDate: CalendarDay, startDate: CalendarDay) =>
  isWithin(countOfferedWeeks(endDate, startDate), V2_PLAN_LENGTH_RANGE);

export const getFilteredDayOptions = <T extends Start>(options: T[], endDate: CalendarDay) =>
  options.filter(({ day }) => checkIfValidStartDate(endDate, day));

/** With a range of weeks, `to` is also the day up to which they are counted. */
export const filterOptionsByStartEndDates = <T extends Start>(
  options: T[],
  from: CalendarDay | undefined,
  to: CalendarDay | undefined,
  planLengthBounds?: Range<number>,
) =>
  options.filter(
    ({ day }) =>
      isWithin(day, { min: from ?? day, max: to ?? day }) &&
      (!planLengthBounds || !to || isWithin(countOfferedWeeks(to, day), planLengthBounds)),
  );

export const getMinStartBounds = (window?: StartWindow) => later(today(), window?.min ?? today());

export const getMaxStartBounds = (hasRace: boolean, latestCustomStart?: CalendarDay, window?: StartWindow) =>
  (hasRace ? window?.max : undefined) ?? latestCustomStart;

interface StartErrorFields {
  startDate: CalendarDay;
  raceDate?: CalendarDay;
  /** The latest start that the server allows. */
  maxDate?: CalendarDay;
  nowDate: CalendarDay;
  /** Whether any start is left to offer. */
  optionsGenerated: boolean;
  planLengthBounds?: Range<number>;
}

export function generateStartDateError(fields: StartErrorFields): string | undefined {
  const { startDate, raceDate, maxDate, nowDate, optionsGenerated, planLengthBounds } = fields;
  if (!raceDate) return undefined;
  const { errors } = strings.whenRaceDay;
  const weeks = countWarnedWeeks(raceDate, startDate);

  if (optionsGenerated) {
    const { min, max } = planLengthBounds ?? PLAN_LENGTH_RANGE;
    return validateV2RaceDay(weeks, planLengthBounds) ? undefined : errors.planLengthOutOfRange(min, max, weeks, true);
  }
  const latest = maxDate ?? nowDate;
  const skipToWeek = weeksBetween(latest, nowDate) + 1;
  // Who joins the plan in its first week misses none.
  return skipToWeek > 1 ? errors.notEnoughTime(countOfferedWeeks(raceDate, latest), weeks, skipToWeek) : undefined;
}

interface FirstRunFields {
  startDate: CalendarDay;
  daysAvailable?: readonly DaysOfWeek[];
}

/** A runner who wants to begin at once may want a run on a day that otherwise has none. */
export const shouldAskFirstRunDay = ({ startDate, daysAvailable = [] }: FirstRunFields): boolean =>
  isWithin(startDate, { min: today(), max: addDays(today(), 1) }) &&
  !daysAvailable.includes(dateToDaysOfWeek(startDate));
