import { screen } from '@testing-library/react';

import { simulatedDevice } from '@/platform/simulator';
import { calls, pass, press, renderInApp } from '@/testing';

import { ActivitySummaryCard, type CardActivity } from '.';

const RUN: CardActivity = {
  id: 'run',
  name: 'Tempo with Kelvo ✅',
  type: 'RUN',
  runType: 'EASY_RUN',
  summary: { distance: 5000, movingTime: 1_560_000, totalTime: 2_700_000, averageSpeed: 1000 / 312.5 },
};

type Props = Partial<Parameters<typeof ActivitySummaryCard>[0]>;

const card = (props: Props = {}) => (
  <ActivitySummaryCard activity={RUN} unit="KILOMETERS" onPress={() => {}} createdOnWithOffset={1} {...props} />
);

test.each<[Props, RegExp]>([
  [{}, /1970Tempo DISTANCE5\.00 kmTIME26:00AVG PACE5:12 \/km$/],
  [{ createdOnWithOffset: undefined, unit: 'MILES' }, /^Tempo DISTANCE3\.11 mi.*8:22 \/mi$/],
  [{ activity: { ...RUN, type: 'STRENGTH' } }, /Tempo DURATION45:00$/],
  // As services and later servers may send it.
  [{ activity: { ...RUN, name: null } }, /1970Thursday Night RunDISTANCE5\.00 km/],
  [{ activity: { ...RUN, name: '', type: 'MOBILITY' } }, /1970Thursday Night MobilityDURATION45:00$/],
  [{ activity: { ...RUN, type: 'TRAIL_RUN' as never } }, /Tempo DISTANCE5\.00 kmTIME26:00/],
  [{ activity: { ...RUN, summary: null } }, /Tempo DISTANCE-- kmTIME--:--AVG PACE--:-- \/km$/],
  [{ pbs: ['KM'] }, /\/km$/],
  [{ pbs: ['KM', 'FIVEKM'], linkedPlan: { iconText: 'HM' } }, /\/kmHM1K5K$/],
])('with %j it reads %p', async (props, text) => {
  await renderInApp(card(props));
  expect(screen.getByRole('button').textContent).toMatch(text);
});

test('the first and the last minute of the day are today, until midnight', async () => {
  simulatedDevice.clock.set(new Date(2026, 2, 4, 23, 58));
  const starts = [Date.UTC(2026, 2, 3, 23, 59), Date.UTC(2026, 2, 4, 0, 1), Date.UTC(2026, 2, 4, 23, 57)];
  await renderInApp(starts.map((start) => <div key={start}>{card({ createdOnWithOffset: start })}</div>));
  const areToday = () => screen.getAllByRole('button').map(({ textContent }) => textContent.startsWith('Today'));
  expect(areToday()).toEqual([false, true, true]);
  await pass(180_000);
  expect(areToday()).toEqual([false, false, false]);
});

test.each([
  [true, ['PHONE', 'COROS', 'STRAVA']],
  [false, ['PHONE']],
])('with duplicates merged: %s, the sources are %j', async (merge_duplicate_activities, sources) => {
  const duplicateActivitiesInfo = (['STRAVA', 'COROS', 'STRAVA', 'PHONE'] as const).map((recordType) => ({
    recordType,
  }));
  await renderInApp(card({ activity: { ...RUN, duplicateActivitiesInfo } }), { flags: { merge_duplicate_activities } });
  const shown = screen.getAllByTestId(/^record-type-/).map(({ dataset }) => dataset.testid);
  expect(shown).toEqual(sources.map((source) => `record-type-${source}`));
});

test("a press hands back the activity and its plan, and reports the plan's run type", async () => {
  const onPress = jest.fn();
  const activity = { ...RUN, plannedWorkoutMetadataV2: { day: { runTitle: 'Tempo', runType: 'TEMPO' } } };
  await renderInApp(card({ activity, onPress, linkedPlan: { iconText: 'HM' } }));
  await press(/Tempo/);
  expect(onPress).toHaveBeenCalledWith('run', { iconText: 'HM' }, undefined);
  expect(calls('analytics', 'track')).toContainEqual([
    expect.stringContaining('Activity Summary Card Pressed'),
    expect.objectContaining({ activityId: 'run', activityType: 'RUN', runType: 'TEMPO' }),
  ]);
});
