import { calculateDateRangeFromFilters, getFilterOptions, NO_FILTERS } from './filters';

const JUNE_2026 = +new Date(2026, 5, 10);
const MARCH_2025 = +new Date(2025, 2, 20);

const choice = (year?: number, month?: number) => ({
  ...NO_FILTERS,
  Year: year ? [{ label: '', value: year }] : [],
  Month: month ? [{ label: '', value: month }] : [],
});

test.each([
  [MARCH_2025, undefined, '2026 2025', 'June to January'],
  [MARCH_2025, 2025, '2026 2025', 'December to March'],
  [+new Date(2026, 2, 1), undefined, '2026', 'June to March'],
  [undefined, 2023, '2026 2025 2024 2023 2022 2021', 'December to January'],
])('who joined at %s and chose the year %s is offered %s and %s', (joinedOn, year, years, months) => {
  const { Year, Month } = getFilterOptions(choice(year), JUNE_2026, joinedOn);
  expect(Year.map(({ label }) => label).join(' ')).toBe(years);
  expect(`${Month[0]?.label} to ${Month.at(-1)?.label}`).toBe(months);
});

test.each([
  [2025, 12, [new Date(2025, 11, 1), new Date(2025, 11, 31, 23, 59, 59)]],
  [2025, undefined, [new Date(2025, 0, 1), new Date(2025, 11, 31, 23, 59, 59)]],
  [undefined, 2, [new Date(2026, 1, 1), new Date(2026, 1, 28, 23, 59, 59)]],
  // Neither year offers these months.
  [2025, 1, [new Date(2025, 0, 1), new Date(2025, 11, 31, 23, 59, 59)]],
  [undefined, 12, undefined],
])('the year %s and the month %s ask for their dates', (year, month, dates) => {
  const chosen = choice(year, month);
  const range = calculateDateRangeFromFilters(chosen, getFilterOptions(chosen, JUNE_2026, MARCH_2025), JUNE_2026);
  expect(range && [new Date(range.start), new Date(range.end)]).toEqual(dates);
});
