import { isTappedDay } from './isTappedDay';

const limits = { minDate: new Date('1900-01-01'), maxDate: new Date('2027-03-10'), useUTC: true };

test.each([
  ['another day of the month', '1990-03-10', '1990-03-31', true],
  ['a day of the next page', '1990-03-10', '1990-04-02', true],
  ['the last day of the next page', '1990-03-10', '1990-04-30', true],
  ['a turn of the year', '2027-03-10', '1990-03-10', false],
  ['a turn to a shorter month', '1990-03-31', '1990-02-28', false],
  ['a turn beyond the limit', '2026-11-20', '2027-03-10', false],
])('%s, from %s to %s: %s', (_, before, chosen, isTap) => {
  expect(isTappedDay(new Date(before), new Date(chosen), limits)).toBe(isTap);
});
