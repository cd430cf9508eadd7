import { courseOf } from './course';
import { plot, type PlotOptions } from './plot';
import { thinned } from './thinning';

const series = (count: number, y: (index: number) => number, step = 10) =>
  Array.from({ length: count }, (_, index) => ({ x: index * step, y: y(index) }));

const labels = (ticks: { label: string }[]) => ticks.map(({ label }) => label);

describe('thinning', () => {
  // Every fourth point is a corner; those between lie on the line.
  const zigzag = (index: number) => 10 * Math.abs((index % 8) - 4);

  test.each([
    ['a short series stays', series(900, zigzag), 900],
    ['a long one keeps its corners', series(2001, zigzag), 501],
    ['one that would lose its shape stays', series(901, zigzag), 901],
  ])('%s', (_, data, length) => expect(thinned(data)).toHaveLength(length));

  test('four hours of a steady cadence take few looks at each sample', () => {
    let looks = 0;
    const data = series(14_400, (index) => 170 + 3 * (index % 2), 3).map(({ x, y }) => ({
      x,
      get y() {
        looks += 1;
        return y;
      },
    }));
    thinned(data);
    expect(looks / data.length).toBeLessThan(50);
  });

  test('four hours come down to two points a pixel, and a single spike survives', () => {
    const data = series(14_400, (index) => (index === 7001 ? 200 : 150 + (index % 7)), 3);
    const { points, bounds } = plot(data, 320, 300, { ignoreBounds: true });
    expect(points.length).toBeLessThanOrEqual(2 * (bounds.right - bounds.left + 1));
    expect(Math.min(...points.map(({ y }) => y))).toBe(bounds.top);
    expect(points.map(({ x }) => x)).toEqual(points.map(({ x }) => x).sort((a, b) => a - b));
  });
});

test('a pace chart has its fast end on top, and a stop falls off its bottom', () => {
  const data = series(200, (index) => (index === 50 ? 1500 : index === 100 ? 240 : 300));
  const { points, bounds, yTicks } = plot(data, 1000, 300, { yAxisFormat: 'pace', invertY: true, showLowValues: true });
  expect(points[100]!.y).toBeCloseTo(bounds.top, 1);
  expect(points[50]!.y).toBeGreaterThan(bounds.bottom);
  expect(labels(yTicks)).toEqual(['4:00', '5:00', '6:00', '7:00']);
});

test.each([
  ['a slow last kilometre', (x: number) => (x > 9000 ? 450 + 15 * Math.sin(x) : 300), 9500],
  ['one that wavers about the end of the range', (x: number) => (x > 9000 ? 390 + 40 * Math.sin(x) : 300), 9500],
  ['a slow first kilometre of a marathon', (x: number) => (x < 1000 ? 480 : 320), 500],
])('%s stays in the pace chart', (_, paceAt, metres) => {
  const length = metres === 500 ? 4220 : 1000;
  const data = series(length, (index) => paceAt(10 * index));
  const options = { xAxisFormat: 'distance', yAxisFormat: 'pace', invertY: true, showLowValues: true } as const;
  const { points, bounds } = plot(data, 10 * length, 300, options);
  const slow = points.filter(({ x }) => Math.abs(x - metres) < 300);
  const inSight = slow.filter(({ y }) => y <= bounds.bottom + 1);
  expect(inSight.length / slow.length).toBeGreaterThan(0.85);
});

test.each<[string, number, PlotOptions, string[]]>([
  [
    'flat ground gets its least range',
    12,
    { yAxisFormat: 'elevation', ignoreBounds: true, minYRange: 3 },
    ['11', '12', '13'],
  ],
  [
    'also below the sea',
    -4,
    { yAxisFormat: 'elevation', ignoreBounds: true, minYRange: 3, allowNegativeY: true },
    ['-5', '-4', '-3'],
  ],
  ['a constant pulse can be drawn', 150, { maxYTickCount: 3 }, ['149', '150', '151']],
])('%s', (_, value, options, expected) => {
  const { yTicks, points, bounds } = plot(
    series(20, () => value),
    320,
    300,
    options,
  );
  expect(labels(yTicks)).toEqual(expected);
  expect(Math.abs(points[0]!.y - (bounds.top + bounds.bottom) / 2)).toBeLessThan(1);
});

test.each([
  [900, 'KILOMETERS', 'm', ['0', '200', '400', '600']],
  [2600, 'KILOMETERS', 'km', ['0', '0.5', '1', '1.5', '2']],
  [16_500, 'MILES', 'mi', ['0', '2', '4', '6', '8']],
] as const)('%d m in %s are counted in %s', (meters, uom, unitLabel, expected) => {
  const drawn = plot(
    series(11, (index) => index + 1, meters / 10),
    300,
    300,
    { xAxisFormat: 'distance', uom },
  );
  expect([drawn.unitLabel, labels(drawn.xTicks)]).toEqual([unitLabel, expected]);
});

test('an empty series is an empty chart', () => {
  expect(plot([], 300, 300, { xAxisFormat: 'distance' })).toMatchObject({ points: [], unitLabel: 'km' });
});

test('a long run’s course is told by the usual value of each quarter, whatever a stop does', () => {
  const pace = (index: number) => (index % 900 < 100 ? 1500 : 300 + 10 * Math.floor(index / 3600));
  expect(courseOf(series(14_400, pace, 3))).toEqual([300, 310, 320, 330]);
});
