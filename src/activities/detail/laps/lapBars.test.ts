import { calcTargetPosition, calculateChartOpacity, getLapsToDisplay } from './lapBars';

test.each([
  [{ distance: 30, averageSpeed: 1.2, movingTime: 25_000 }, 3],
  [{ distance: 30, averageSpeed: 3.05, movingTime: 10_000 }, 4],
  [{ distance: 400, averageSpeed: 1.2, movingTime: 300_000 }, 4],
  [{ distance: 400, averageSpeed: 3, movingTime: 8000 }, 3],
])('with the last lap %j, %d are listed', (last, count) => {
  const laps = [...[3, 3.1, 3].map((averageSpeed) => ({ averageSpeed, distance: 1000, movingTime: 330_000 })), last];
  expect(getLapsToDisplay({ laps })).toHaveLength(count);
});

test('slower bars are shorter and more solid', () => {
  expect(calcTargetPosition(3, 5, true)).toBe(`${Math.exp(-1) * 100}%`);
  expect([5, 3].map((speed) => calculateChartOpacity(speed, 2, 5))).toEqual([
    expect.closeTo(0.5, 2),
    expect.closeTo(0.753, 2),
  ]);
});
