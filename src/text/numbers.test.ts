import { formatLongNumber, formatNumber, parseDecimal, roundToDecimalPlace } from './numbers';
import { levenshteinDistance, similarity, stripAccents } from './search';
import { formatProviders, getPlanDistanceText, planProgress, validateAndTrimCode } from './words';

test.each([
  [999, '999'],
  [-1500, '-1500'],
  [1000, '1K'],
  [1050, '1.0K'],
  [1999, '1.9K'],
  [9999, '9.9K'],
  [12_345, '12K'],
  [999_999, '999K'],
  [1_250_000, '1.2M'],
  [45_600_000, '45M'],
  [12_500_000_000, '12.5B'],
])('%i is shortened to %s, never rounded up', (count, text) => {
  expect(formatNumber(count)).toBe(text);
});

test.each(['21.5', ' 21,5 ', '٢١٫٥', '۲۱٫۵'])('"%s" is typed for 21.5', (typed) =>
  expect(parseDecimal(typed)).toBe(21.5),
);

test('halves go up, and digits are grouped from the right', () => {
  expect([roundToDecimalPlace(2.25, 1), roundToDecimalPlace(-2.25, 1)]).toEqual([2.3, -2.2]);
  expect(['999', '-1234', '1234567'].map(formatLongNumber)).toEqual(['999', '-1,234', '1,234,567']);
});

test.each([
  [42.2, 'KILOMETERS', '42.2km'],
  [21.125, 'KILOMETERS', '21.13km'],
  [10, 'MILES', '6.21mi'],
] as const)('%d km in %s are %s', (km, unit, text) => {
  expect(getPlanDistanceText(km, unit)).toBe(text);
});

test('names are alike without their accents, case and punctuation', () => {
  expect(levenshteinDistance('Zürich', 'zurich')).toBe(1);
  expect(levenshteinDistance('Half-Marathon', 'halfmarathon')).toBe(1);
  expect(levenshteinDistance('London', 'Londen')).toBe(0.5);
  expect(stripAccents('Łódź')).toBe('Łodz');
});

test('sign-in methods are joined to a sentence', () => {
  expect(formatProviders(['GOOGLE'])).toBe('Google');
  expect(formatProviders(['APPLE', 'GOOGLE'])).toBe('Apple and Google');
  expect(formatProviders(['APPLE', 'FACEBOOK', 'GOOGLE'])).toBe('Apple, Facebook, and Google');
});

test.each([
  [0, 20, true, false, 0, 'Time to start your plan'],
  [0, 20, true, true, 0, 'Week 1 underway'],
  [5, 11, true, true, 30, '5/16 weeks complete'],
  [15, 1, true, true, 95, "It's Race Week!"],
  [15, 1, false, true, 95, '15/16 weeks complete'],
  [16, 0, true, true, 100, 'Plan Complete'],
])('%i weeks done with %i to go', (done, left, hasRace, hasStarted, percent, text) => {
  expect(planProgress(done, 16, left, hasRace, hasStarted, percent)).toBe(text);
});

test('a pasted code loses what isn’t part of it', () => {
  expect(validateAndTrimCode(' 123-456\n', 6)).toBe('123456');
  expect(() => validateAndTrimCode('12345', 6)).toThrow('Code length is incorrect');
});

test.each([
  ['kitten', 'sitting', 3],
  ['marathon', 'half marathon', 5],
  ['', 'run', 3],
  ['run', '', 3],
  ['a'.repeat(40), 'a'.repeat(32), 8],
  ['a'.repeat(40), `b${'a'.repeat(39)}`, 1],
  // What the query before has noted doesn't count.
  ['kitten', 'mitten', 1],
])('"%s" becomes "%s" in %d steps', (from, to, steps) => {
  expect(similarity(from, to)).toBe(1 / (steps + 1));
});
