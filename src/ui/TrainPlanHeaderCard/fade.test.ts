import { makeMutable } from 'react-native-reanimated';

import { FadeType, getOpacityWithScroll, getScaleWithScroll } from './fade';

test.each([
  [80, 100, 200, FadeType.out, 1],
  [125, 100, 200, FadeType.out, 0.75],
  [300, 100, 200, FadeType.out, 0],
  [125, 100, 200, FadeType.in, 0.25],
  // A title that isn't measured yet fades over no distance at all.
  [199, 200, 200, FadeType.out, 1],
  [200, 200, 200, FadeType.out, 0],
])('at %d, between %d and %d, fading %s: %d', (offset, start, end, type, opacity) => {
  expect(getOpacityWithScroll(makeMutable(offset), start, end, type)).toBe(opacity);
});

test.each([
  [60, 1],
  [0, 1],
  [-120, 2],
  [-480, 5],
])('a picture pulled to %d is %d times as large', (offset, scale) => {
  expect(getScaleWithScroll(makeMutable(offset), -240, 0)).toBe(scale);
});
