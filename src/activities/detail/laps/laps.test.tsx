import { fireEvent, screen } from '@testing-library/react';

import { press, renderInApp } from '@/testing';

import { ActivityLapsTable } from './ActivityLapsTable';
import { lapBars } from './bars';

const range = (slow: number, fast: number) => ({
  targetType: 'PACE' as const,
  paces: { slow: { mps: slow }, fast: { mps: fast } },
});

test('bars share the width by distance, and stand on the scale of the fastest target', () => {
  const laps = [
    { distance: 500, averageSpeed: 4, elevationGain: 5 },
    { distance: 250, averageSpeed: 1, elevationGain: 5.1 },
    { distance: 250 },
  ];
  const [fast, slow, still] = lapBars(
    laps,
    [range(5.99, 6), { paces: { fast: { mps: 9 } } }, range(7, 8)],
    'KILOMETERS',
  );
  expect(fast).toMatchObject({ start: 0, width: 50, pace: '4:10', isSlow: false, isHilly: false, band: { height: 2 } });
  expect(fast!.height).toBeCloseTo(36.8, 1);
  expect(slow).toMatchObject({ start: 50, width: 25, isSlow: true, isHilly: true, band: undefined });
  expect(still).toMatchObject({ start: 75, width: 25, height: 0, pace: '--:--' });
  expect(lapBars([{}, {}], undefined, 'MILES')).toMatchObject([{ width: 0 }, { start: 0, width: 0 }]);
});

const laps = [
  { distance: 400, averageSpeed: 4.2, movingTime: 95_000, totalTime: 120, elevationGain: 8 },
  { distance: 200, averageSpeed: 0, movingTime: 0, totalTime: 95 },
];

test('a lap that is pressed in the chart or the table is selected in both', async () => {
  await renderInApp(<ActivityLapsTable laps={laps} flatStepsV2={[range(4, 4.4)]} unit="KILOMETERS" unitShort="km" />);
  const selected = () =>
    screen
      .queryAllByRole('button', { pressed: true })
      .map((each) => each.getAttribute('aria-label') ?? each.textContent);

  await press('Lap 1, 3:58');
  expect(selected()).toEqual(['Lap 1, 3:58', '10.40 km1:353:58 /km']);
  fireEvent.click(screen.getAllByTestId('lap-row')[1]!);
  expect(selected()).toEqual(['Lap 2, --:--', '20.20 km01:35--:-- /km']);
  await press('Lap 2, --:--');
  expect(selected()).toEqual([]);

  expect(screen.getAllByTestId('lap-target')).toHaveLength(1);
  expect(screen.getAllByTestId('lap-pace-bar')[1]!.style.width).toBe('100%');
});

test('what isn’t known of a lap is not 0', async () => {
  const lap = { distance: null, averageSpeed: null, movingTime: null, totalTime: null };
  await renderInApp(<ActivityLapsTable laps={[lap]} unit="KILOMETERS" unitShort="km" />);
  expect(screen.getByTestId('lap-row').textContent).toBe('1-- km--:----:-- /km');
});

test.each([true, false])('hilly laps are explained where the gate is %s', async (isOn) => {
  await renderInApp(<ActivityLapsTable laps={laps} unit="MILES" unitShort="mi" />, {
    flags: { elevation_gain_lap_chart: isOn },
  });
  expect(screen.queryByText('Target')).toBeNull();
  expect(screen.queryAllByText('High Elevation Gain')).toHaveLength(isOn ? 1 : 0);
});
