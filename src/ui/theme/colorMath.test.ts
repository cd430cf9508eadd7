import { blendColors, hexToRGB, hexWithOpacity, textOn } from './colorMath';
import { primary, secondary } from './palettes';

test.each([
  [0, '#10274400'],
  [0.1, '#1027441A'],
  [0.3, '#1027444D'],
  [0.5, '#10274480'],
  [1, '#102744FF'],
])('an opacity of %d becomes the last two digits', (opacity, color) => {
  expect(hexWithOpacity('#102744', opacity)).toBe(color);
});

test('an alpha of 0 is an alpha', () => {
  expect(hexToRGB('#30D1B9', 0)).toBe('rgba(48, 209, 185, 0)');
  expect(hexToRGB('#30D1B9')).toBe('rgb(48, 209, 185)');
});

test.each([
  [undefined, undefined, undefined, '#808080'],
  [0.25, '#F07561', '#30D1B9', '#c08c77'],
  [1, '#000', '#fa0', '#ffaa00'],
])('blends %s of the way from %s to %s', (percentage, first, second, blend) => {
  expect(blendColors(percentage, first, second)).toBe(blend);
});

test('text on a colour is as dark as can be read', () => {
  const { lightBlue, yellow, hills, longRun } = secondary;
  expect([lightBlue, yellow, hills, longRun].map(textOn)).toEqual([
    primary.codBlack,
    primary.codBlack,
    primary.white,
    primary.white,
  ]);
});

test('refuses what it cannot blend', () => {
  expect(() => blendColors(0.5, '#0000')).toThrow('colors must be provided as hexes');
  expect(() => blendColors(1.5)).toThrow('percentage must be between 0 and 1');
});
