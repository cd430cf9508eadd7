import { ActivityType, RunType } from '@/api/enums';
import { strings } from '@/text';
import { formatAppDateString, LocalisedDateStyle } from '@/text/dates';
import { ONE_SEC_MS } from '@/text/time';

import type { DateRange } from '../types';

export const FilterTypes = { WORKOUT_TYPE: 'Workout Type', YEAR: 'Year', MONTH: 'Month' } as const;
export type FilterTypes = (typeof FilterTypes)[keyof typeof FilterTypes];

export interface FilterOption<Value = string | number> {
  label: string;
  value: Value;
}

/** What each filter offers, or what is chosen of it. Months count from 1. */
export interface Filters {
  [FilterTypes.WORKOUT_TYPE]: readonly FilterOption<RunType | ActivityType>[];
  [FilterTypes.YEAR]: readonly FilterOption<number>[];
  [FilterTypes.MONTH]: readonly FilterOption<number>[];
}

export const NO_FILTERS: Filters = { [FilterTypes.WORKOUT_TYPE]: [], [FilterTypes.YEAR]: [], [FilterTypes.MONTH]: [] };

/** Nobody has an activity from before this year. */
export const FIRST_YEAR = 2021;

export function generateWorkoutTypeFilterOptions(): Filters['Workout Type'] {
  const { mobility, pilates, strength } = strings.workoutOverViewCard;
  const runTypes = Object.values(RunType).filter((type) => type !== RunType.Rest);
  return [
    ...runTypes.map((value) => ({ label: strings.runTitle(value), value })),
    { label: mobility, value: ActivityType.Mobility },
    { label: pilates, value: ActivityType.Pilates },
    { label: strength, value: ActivityType.Strength },
  ];
}

const countDown = (from: number, to: number) => Array.from({ length: from - to + 1 }, (_, i) => from - i);

export const getYearFilterOptions = (createdOn: Date, currentDate: Date): FilterOption<number>[] =>
  countDown(currentDate.getFullYear(), createdOn.getFullYear()).map((value) => ({ label: String(value), value }));

/** The months of that year in which the account has existed, the latest first. */
export function getMonthFilterOptions(
  selectedYear: FilterOption<number> | undefined,
  years: readonly FilterOption<number>[],
  currentDate: Date,
  createdOn: Date,
): FilterOption<number>[] {
  const is = (year?: FilterOption<number>) => years.length === 1 || selectedYear?.value === year?.value;
  const last = is(years[0]) ? currentDate.getMonth() + 1 : 12;
  const first = is(years.at(-1)) ? createdOn.getMonth() + 1 : 1;
  return countDown(last, first).map((value) => ({
    label: formatAppDateString(new Date(currentDate.getFullYear(), value - 1, 15), LocalisedDateStyle.MONTH_FULL),
    value,
  }));
}

/** What the three filters offer, given what is chosen. */
export function getFilterOptions(chosen: Filters, now: number, joinedOn?: number | null): Filters {
  const currentDate = new Date(now);
  const createdOn = joinedOn ? new Date(joinedOn) : new Date(FIRST_YEAR, 0, 1);
  const years = getYearFilterOptions(createdOn, currentDate);
  return {
    [FilterTypes.WORKOUT_TYPE]: generateWorkoutTypeFilterOptions(),
    [FilterTypes.YEAR]: years,
    [FilterTypes.MONTH]: getMonthFilterOptions(chosen.Year[0] ?? years[0], years, currentDate, createdOn),
  };
}

/** A month that the chosen year doesn't offer stays chosen, but doesn't count. */
export const isFilterActive = (type: FilterTypes, chosen: Filters, options: Filters): boolean =>
  options[type].some(({ value }) => value === chosen[type][0]?.value);

/** The chosen year or month on the phone's calendar, to its last whole second; nothing when neither is chosen. */
export function calculateDateRangeFromFilters(chosen: Filters, options: Filters, now: number): DateRange | undefined {
  const month = isFilterActive(FilterTypes.MONTH, chosen, options) ? chosen.Month[0]?.value : undefined;
  if (!chosen.Year.length && !month) return undefined;
  const year = chosen.Year[0]?.value ?? new Date(now).getFullYear();
  return {
    start: new Date(year, (month ?? 1) - 1).getTime(),
    end: new Date(year, month ?? 12).getTime() - ONE_SEC_MS,
  };
}
