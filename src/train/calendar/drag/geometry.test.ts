import { createZones, findDropzone, getAutoScrollStep } from './geometry';

test.each([
  [100, 36, 8, null],
  [100, 105, 8, 'a_MONDAY'],
  [100, 115, 8, 'a_TUESDAY'],
  [100, 115, 16, 'a_MONDAY'],
  [100, 506, 8, null],
  [100, 548 + 200, 16, 'b_WEDNESDAY'],
  [390 - 66, 105, 8, null],
])('(%d, %d) with days %d deeper is in %s', (x, y, extraDepth, zone) => {
  expect(findDropzone(createZones(['a', 'b'], 390), { x, y }, extraDepth)).toBe(zone);
});

test('the page scrolls the faster, the deeper a card is in the band at an edge', () => {
  const steps = [-100, 0, 50, 300, 550, 600, 700].map((y) => getAutoScrollStep(y, 600));
  expect(steps).toEqual([-30, -15, -3.75, 0, 3.75, 15, 30]);
});
