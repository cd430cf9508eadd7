import { act, fireEvent, screen } from '@testing-library/react';

import { InstantWorkoutsNavigator } from '@/app/routeTable/instantWorkouts';
import type { RecordActivityValue } from '@/record/outdoor/engine/types';
import { useRecordActivitySelector } from '@/record/RecordActivityProvider';
import * as route from '@/services/routes';
import { HAS_VIEWED_INSTANT_WORKOUTS_ONBOARDING, setBooleanToMkkvStorage } from '@/services/store';
import { calls, openRoutes, press, renderScreen, server, settle, toast } from '@/testing';

const ERROR = 'Something went wrong, please try again';
const WAIT = { timeout: 20_000 };
jest.setTimeout(60_000);

/** Opens the flow as a launcher does, and gives the outdoor recorder. */
async function openFlow(first: route.RouteParams[typeof route.ROUTE_INSTANT_WORKOUTS_STACK], as = 'ana') {
  setBooleanToMkkvStorage(HAS_VIEWED_INSTANT_WORKOUTS_ONBOARDING, true);
  const recorder = {} as { current: RecordActivityValue };
  function Flow() {
    'use no memo';
    Object.assign(recorder, {
      current: useRecordActivitySelector((value) => ({ ...value, coordinates: undefined as never })),
    });
    return <InstantWorkoutsNavigator />;
  }
  await renderScreen(route.ROUTE_INSTANT_WORKOUTS_STACK, Flow, { params: first, as });
  await screen.findByRole('button', { name: 'Close' }, WAIT);
  await settle();
  return recorder;
}

const openGoal = (params: Partial<route.InstantWorkoutRunGoal>, as?: string) =>
  openFlow(
    {
      screen: route.ROUTE_INSTANT_WORKOUTS_RUN_GOAL,
      params: { activityType: 'RUN', workoutType: 'EASY_RUN', launchScreen: 'TodayHome', ...params },
    },
    as,
  );

const tap = async (name: string | RegExp, role = 'button') => press(await screen.findByRole(role, { name }, WAIT));
const cell = (testID: string) => screen.getByTestId(testID).textContent;
const wheel = (testID: string) => screen.getByTestId<HTMLSelectElement>(testID);

async function pickTime(opener: Element, time: { hour?: number; minute?: number; second?: number }) {
  await press(opener);
  await screen.findByTestId('hour-picker');
  for (const [part, value] of Object.entries(time)) fireEvent.change(wheel(`${part}-picker`), { target: { value } });
  await press('Done');
}

async function choosePreset(label: string) {
  await tap('Preset Distance');
  await tap(label, 'radio');
  await tap('Select');
}

test('a long run is asked for as it was set, and a preset counts each time it is chosen', async () => {
  await openGoal({ workoutType: 'LONG_RUN', estimatedRaceTime: 3000, estimatedRaceTimeType: 'TEN_K' });
  await choosePreset('10k');
  await press(screen.getByTestId('distance-picker'));
  fireEvent.change(await screen.findByRole('combobox', { name: 'Distance' }), { target: { value: 12 } });
  await press('Done');
  expect(cell('distance-picker')).toBe('12.00 KM');
  await choosePreset('10k');
  await tap('Hard', 'radio');
  await tap('Continue');

  expect(await screen.findAllByTestId('recommendation-card', {}, WAIT)).toHaveLength(3);
  // The runner's benchmark was there before the plan's.
  const benchmark = { benchmarkDistance: 10, benchmarkTime: 3000 };
  expect(server.sent('GetRunWorkoutRecommendations')).toMatchObject([
    { input: { ...benchmark, goalType: 'DISTANCE', goalValue: 10, runType: 'LONG_RUN', longRunDifficulty: 'HARD' } },
  ]);
});

test('a race’s pace picker opens on the pace, which another distance keeps, and no pace changes nothing', async () => {
  await openGoal({ workoutType: 'RACE' });
  await press(screen.getByText('PACE'));
  await pickTime(screen.getByTestId('duration-picker'), { minute: 5 });
  expect(cell('duration-picker')).toBe('05:00 /km');
  await choosePreset('10k');
  screen.getByText('50:00');
  await pickTime(screen.getByTestId('duration-picker'), { second: 6 });
  expect(cell('duration-picker')).toBe('05:06 /km');
  await pickTime(screen.getByTestId('duration-picker'), { minute: 0, second: 0 });
  await choosePreset('5k');
  expect(cell('duration-picker')).toBe('05:06 /km');

  await tap('Continue');
  await screen.findByTestId('recommendation-detail-screen', {}, WAIT);
  expect(server.sent('GetRunWorkoutRecommendations')).toMatchObject([
    { input: { goalValue: 5, benchmarkDistance: 5, benchmarkTime: 1530 } },
  ]);
});

const closeAlert = () => press(screen.getAllByRole('button', { name: 'Close' }).at(-1)!);

test('a race’s time has to be possible over its distance: a slip at the wheel isn’t, a slow walk is', async () => {
  await openGoal({ workoutType: 'RACE' });
  await choosePreset('10k');
  await pickTime(screen.getByTestId('duration-picker'), { second: 51 });
  await tap('Continue');
  await screen.findByText(/between 00:26:04 - 04:10:11/);
  await closeAlert();
  await press(screen.getByText('PACE'));
  await pickTime(screen.getByTestId('duration-picker'), { minute: 2, second: 0 });
  await tap('Continue');
  await screen.findByText(/between 00:26:04/);
  await closeAlert();
  expect(server.sent('GetRunWorkoutRecommendations')).toEqual([]);

  await pickTime(screen.getByTestId('duration-picker'), { minute: 20 });
  await tap('Continue');
  await screen.findByTestId('recommendation-detail-screen', {}, WAIT);
});

test('without a plan a benchmark is needed, has to be possible, and can’t update anything', async () => {
  await openGoal({ presetDistance: 5000 }, 'new');
  await tap('Continue');
  expect(server.sent('GetRunWorkoutRecommendations')).toEqual([]);
  await tap(/No Estimated Race Time/);
  await tap('Marathon', 'radio');
  await pickTime(screen.getByRole('button', { name: '00:00' }), { hour: 4, minute: 10 });
  await tap('10km', 'radio');
  expect(screen.queryByRole('switch')).toBeNull();
  screen.getByText('10:00');
  await tap('Save');
  await screen.findByText(/between 00:28:30 - 02:05:43/);
});

test('only an update that the server takes is reported', async () => {
  await openGoal({ estimatedRaceTime: 1200, estimatedRaceTimeType: 'FIVE_K' });
  await tap(/20:00/);
  await tap('Use this pace to update my plan', 'switch');
  await tap('Save');
  const events = () => calls('analytics', 'track').filter(([name]) => name === 'Update Estimated Race Time');

  server.on('UpdateParameters', { data: { updateParameters: { __typename: 'UpdateOrderEditLimit', message: null } } });
  await tap('Update pace');
  await screen.findByText(/trouble selecting the right value/);
  expect(events()).toHaveLength(0);

  server.answer = undefined;
  await press(screen.getByText('Update pace'));
  expect(events()).toHaveLength(1);
  expect(server.sent('UpdateParameters')[1]).toEqual({
    input: { estimatedRaceTimeType: 'FIVE_K', estimatedRaceTime: '20:00', updateType: 'MANUAL' },
  });
});

test('no recommendations are an error that can be tried again', async () => {
  await openGoal({ workoutType: 'TEMPO', presetDistance: 8000 });
  server.on('GetRunWorkoutRecommendations', { data: { getRunWorkoutRecommendations: [] } });
  await tap('Continue');
  await screen.findByText(/^Something went wrong/, {}, WAIT);
  server.answer = undefined;
  await tap(/refresh/i);
  await screen.findByTestId('see-more');
});

test('a run in progress is kept, and the workout is scheduled once however often the recorder refuses it', async () => {
  const recorder = await openGoal({ launchScreen: 'RecordActivityHome', presetDistance: 5000 });
  await act(() => recorder.current.setupWorkout({}).then(recorder.current.start));
  await tap('Continue');
  await tap('Select');
  expect([toast(), recorder.current.activityStatus, recorder.current.activity?.workoutId]).toEqual([
    ERROR,
    'active',
    '',
  ]);

  await act(() => recorder.current.discard('test'));
  await tap('Select');
  expect(openRoutes()).toEqual([]);
  expect(server.sent('SelectWorkoutRecommendation')).toHaveLength(1);
  expect(recorder.current.activity?.workoutId).toMatch(/^instant_/);
});

test('a selection that never reached the server is sent again', async () => {
  await openGoal({ presetDistance: 10_000 });
  await tap('Continue');
  server.on('SelectWorkoutRecommendation', () => Promise.reject(new TypeError('Load failed')));
  await tap('Select');
  expect(toast()).toBe(ERROR);
  server.answer = undefined;
  await tap('Select');
  expect([openRoutes(), server.sent('SelectWorkoutRecommendation').length]).toEqual([[], 2]);
});

test('a day’s workout stands although the lists can’t be refreshed', async () => {
  await openGoal({ launchScreen: 'TrainWeekEdit', scheduleDate: Number(new Date(2026, 6, 1)), presetDistance: 5000 });
  await tap('Continue');
  server.on('GetWeekDetail', { errors: [{ message: 'Busy' }] });
  await tap('Select');
  expect([openRoutes(), toast()]).toEqual([[], undefined]);
});

test('a workout that the server won’t delete stays among today’s', async () => {
  await openFlow({ screen: route.ROUTE_INSTANT_WORKOUTS_TYPE, params: { launchScreen: 'RecordActivityHome' } });
  server.on('DeleteInstantWorkout', { data: { deleteInstantWorkout: false } });
  await tap(/^Delete/);
  await press(await screen.findByTestId('confirm-button'));
  expect(toast()).toBe(ERROR);
  screen.getByText("Today's workouts");
});
