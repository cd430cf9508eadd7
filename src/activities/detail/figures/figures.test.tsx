import { screen } from '@testing-library/react';

import { renderInApp } from '@/testing';

import { RecordMetricSummary } from './RecordMetricSummary';
import { splitRows } from './splitRows';

test('splits are compared with the one before', () => {
  const speeds = [4, 4.2, 4.1, 4.101, 0, 4, null];
  const rows = splitRows(
    speeds.map((speed, index) => [index < 6 ? 1000 : 430, 0, speed]),
    'KILOMETERS',
  );
  expect(rows.map(({ label, pace, change }) => [label, pace, change?.text, change?.kind])).toEqual([
    ['1', '4:10', undefined, undefined],
    ['2', '3:58', '+0:12', 'faster'],
    ['3', '4:03', '-0:05', 'slower'],
    ['4', '4:03', '0:00', 'even'],
    ['5', '--:--', undefined, undefined],
    ['6', '4:10', undefined, undefined],
    ['0.43', '--:--', undefined, undefined],
  ]);
  expect(parseFloat(rows[0]!.bar!.width)).toBeCloseTo(90.5, 1);
  expect(rows[1]!.bar).toEqual({ width: '100%', opacity: 0.5 });
  expect(splitRows([[804.672, 0, 3]], 'MILES')[0]!.label).toBe('0.5');
});

test.each([
  ['DUMB', 2],
  ['SMART', 0],
] as const)('on a %s treadmill %d figures are estimates', async (treadmillType, count) => {
  const summary = { distance: 0, movingTime: 3_725_000, averageSpeed: 0.2, elevationGain: 100, calories: 80.5 };
  await renderInApp(
    <RecordMetricSummary activity={{ type: 'INDOOR_RUN', treadmillType, summary }} uom="MILES" unitShort="mi" />,
  );
  expect(screen.queryAllByText('Estimated')).toHaveLength(count);
  for (const text of ['0.00', '1:02:05', '+1hr', '328ft', '81']) screen.getByText(text);
  expect(screen.queryByText('Avg HR')).toBeNull();
});
