import { getPlanColors } from './getPlanColors';
import { getPlanImage } from './getPlanImage';

test.each([
  ['5C92FF', '#5C92FF'],
  ['#abc', '#abc'],
  ['##5C92FF', '#5C92FF'],
  ['#5C92FF80', '#5C92FF'],
  ['primary', '#5C92FF'],
  [null, '#5C92FF'],
])('reads the plan colour %s as %s', (given, color) => {
  expect(getPlanColors(given).color).toBe(color);
});

test('mixes shades as light mixes', () => {
  expect(getPlanColors('#5C92FF')).toMatchObject({ lightBgColor: '#c9d9fe', darkBgColor: '#294172' });
  expect(getPlanColors('#abc').darkBgColor).toBe(getPlanColors('#aabbcc').darkBgColor);
});

test('a picture that this version lacks is the first one, and no key is no picture', () => {
  expect(getPlanImage('PLAN_IMAGE_99')).toBe(getPlanImage('PLAN_IMAGE_1'));
  expect(getPlanImage('PLAN_IMAGE_7')).not.toBe(getPlanImage('PLAN_IMAGE_1'));
  expect(getPlanImage('')).toBeUndefined();
});
