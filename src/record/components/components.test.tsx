import { screen } from '@testing-library/react';

import type { ActivityLap } from '@/running/recording/model';
import { type FlattenedStep, OPEN_STEP_COUNTDOWN_REFERENCE } from '@/running/workout/steps';
import { renderInApp } from '@/testing';

import { CompletedStepOverviewCard } from './CompletedStepOverviewCard';
import { RecordActivityHeader } from './header/RecordActivityHeader';
import { currentSegmentWidth } from './header/RecordProgressSteps';
import { RecordLapList } from './laps/RecordLapList';
import { RecordActivityPopupBanners } from './RecordActivityPopupBanners';

const step = (description: string, fields: Partial<FlattenedStep> = {}) =>
  ({ description, intensity: 'ACTIVE', ...fields }) as FlattenedStep;
const lap = (distance: number, averageSpeed = 4) => ({ distance, averageSpeed, movingTime: 100_000 }) as ActivityLap;

const countdown = step('10s countdown', { stepOrder: OPEN_STEP_COUNTDOWN_REFERENCE });
const repeat = step('400m fast', { durationType: 'DISTANCE', durationValue: 0.4, durationValueType: 'KILOMETER' });

test.each([
  [1, 358],
  [22, 179],
  [23, 174],
  [30, 118],
  [45, 4],
])('of %i steps the current one is %i points wide', (count, width) => {
  expect(currentSegmentWidth(358, count)).toBe(width);
});

test('the card of a completed step reads the planned distance when the lap came close', async () => {
  const { rerender } = await renderInApp(null);
  for (const [props, text] of [
    [{ step: repeat, lap: lap(420) }, 'Completed400m fast0.40kmLap Distance1:40Lap time4:10/kmAvg. Pace'],
    [{ step: repeat, lap: lap(421, 0) }, 'Completed400m fast0.42kmLap Distance1:40Lap time-/kmAvg. Pace'],
    [{ step: step(''), lap: lap(0), displaySpeed: true }, 'Completed-0kmLap Distance1:40Lap time14.4kphAvg. Speed'],
    [{ step: repeat, isWorkoutCompleted: true }, expect.stringMatching(/^Workout Complete(?!400m).*-Lap time/)],
    [{ step: countdown, lap: lap(30) }, undefined],
    [{ lap: lap(1000) }, undefined],
  ] as const) {
    await rerender(<CompletedStepOverviewCard {...props} />);
    expect(screen.queryByTestId('completed-step-container')?.textContent).toEqual(text);
  }
});

test('laps are named after their steps, past the countdowns, and by their figures beyond the plan', async () => {
  const list = (laps: ActivityLap[], currentStepIndex: number) => (
    <RecordLapList
      laps={laps}
      steps={[step('Open warm up'), countdown, repeat]}
      currentStepIndex={currentStepIndex}
      WithLiveLap={({ children }) => children({ distance: 1250, averageSpeed: 4, movingTime: 312_000 })}
      distanceUnit="KILOMETERS"
    />
  );
  const titles = () => screen.getAllByText(/warm up|countdown|fast|@/).map(({ textContent }) => textContent);
  const { rerender } = await renderInApp(list([], 0));
  expect(titles()).toEqual(['1.25KM @ 4:10/KM', '10s countdown', '400m fast']);
  expect(screen.queryByTestId('swipe-up-label')).toBeNull();

  await rerender(list([lap(900), lap(400), lap(0, 0)], 4));
  expect(titles()).toEqual(expect.arrayContaining(['Open warm up', '400m fast', '0.00KM @ --:--/KM']));
  expect(titles()).not.toContain('10s countdown');
});

test('the plain header names the step with capitals, but not for units, and shows the lap’s figures from the second step on', async () => {
  const header = (activityStatus: 'inactive' | 'active', currentStepIndex: number) => (
    <div data-testid="header">
      <RecordActivityHeader
        activityStatus={activityStatus}
        steps={[step('1 mi warm up'), { ...repeat, repInfo: 'REP 1/4', description: '400m @ 4:59/km' }]}
        currentStepIndex={currentStepIndex}
        figures={{ distanceUnits: 'MILES', averageSpeed: '6.0', lapSpeed: '7.5', estimatedSpeed: true }}
        laps={[]}
        averageSpeedMS={2.7}
        WithProgress={({ children }) => children(0)}
      />
    </div>
  );
  const { rerender } = await renderInApp(null);
  for (const [shown, text] of [
    [header('inactive', 0), 'UP FIRST1 mi Warm UpUP NEXT400m @ 4:59/kmEst. Avg Speed6.0mph'],
    [header('active', 1), 'REP 1/4400m @ 4:59/kmEst. Avg Speed6.0mphLap Speed7.5mph'],
    [header('active', 2), 'CURRENTAll Steps CompleteEst. Avg Speed6.0mphLap Speed7.5mph'],
  ] as const) {
    await rerender(shown);
    expect(screen.getByTestId('header').textContent).toBe(text);
  }
});

test('notices give way to each other', async () => {
  const weak = { isLowGpsAccuracy: true, isGpsEnabled: true };
  const { rerender } = await renderInApp(null);
  for (const [props, expected] of [
    [{ ...weak, isOpenStep: true }, ['Warning: GPS signal weak', 'Open Step - Press Continue to Proceed']],
    [{ ...weak, isGpsEnabled: false }, []],
    [{ isOpenStep: true, isWarmup: true }, ['Open Warm Up - Press Continue to Proceed']],
    [{ isOpenStep: true, isTrackIntervals: true }, ['Intervals/Tempo on Track Enabled']],
    [{ ...weak, isTrackIntervals: true, isOldAndroid: true }, ['Warning: Old Android Version']],
    [{ ...weak, isOpenStep: true, isOldAndroid: true, canDisplay: false }, ['Warning: Old Android Version']],
  ] as const) {
    await rerender(<RecordActivityPopupBanners canDisplay isOpenStep={false} isWarmup={false} {...props} />);
    expect(screen.queryAllByText(/Warning|Open|Track/).map(({ textContent }) => textContent)).toEqual(expected);
  }
});
