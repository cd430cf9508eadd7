import { getCurrentScrollBreakPoint } from '.';

test.each([
  [-40, [0, 100], 0],
  [99, [100, 200], 0],
  [100, [100, 200], 1],
  [200, [100, 200], 2],
  [9000, [100, 200], 2],
  [50, [], 0],
])('offset %d among %j is in phase %d', (offset, breakPoints, phase) => {
  expect(getCurrentScrollBreakPoint(offset, breakPoints)).toBe(phase);
});
