import { fireEvent, screen } from '@testing-library/react';

import { simulatedDevice } from '@/platform/simulator';
import { ROUTE_STRENGTH_RESULT } from '@/services/routes';
import { getActivitySyncPreferencesFromMkkvStorage } from '@/services/store';
import { calls, openRoutes, press, renderScreen, server, toast } from '@/testing';

import { BasicActivityResultScreen } from './BasicActivityResultScreen';
import type { FinishedSession } from './session';

const SESSION_MS = 2_550_500;

const strength = {
  __typename: 'DayStrength',
  id: 'day',
  strengthTitle: 'Full Body',
  strengthDescription: null,
} as const;
const pilates = {
  __typename: 'DayPilates',
  id: 'day',
  pilatesTitle: 'Core',
  pilatesDescription: 'Twenty minutes',
  duration: [1200],
  durationFormatted: '20m',
} as const;

function open(day: FinishedSession['day'], workoutType: FinishedSession['workoutType'] = 'STRENGTH') {
  simulatedDevice.clock.stop();
  const startTime = simulatedDevice.clock.state().simulated - SESSION_MS;
  return renderScreen(ROUTE_STRENGTH_RESULT, BasicActivityResultScreen, {
    params: { workoutType, day, startTime, lasted: SESSION_MS },
  });
}

const sentActivity = () => server.sent('saveBasicActivity').map(({ input }) => input as Record<string, unknown>);
const write = (label: string, value: string) => fireEvent.change(screen.getByLabelText(label), { target: { value } });
const dayWith = (newActivityId?: unknown) => ({
  name: 'WorkoutStack',
  params: { screen: 'TrainDayDetail', params: { dayId: 'day', newActivityId } },
});

test('after a failure only the missing steps are taken again, with what was changed meanwhile', async () => {
  await open(strength);
  server.on('UpdateWorkout', { status: 500 });
  await press('Save');
  expect([toast(), openRoutes().length]).toEqual(['Something went wrong, please try again', 1]);
  expect(screen.queryByRole('button', { name: 'Discard' })).toBeNull();

  server.on('UpdateWorkout', { data: { updateWorkoutV2: { ...strength, completed: true, skipped: false } } });
  write('Workout Name', 'Leg day');
  await press('Save');
  expect(sentActivity()).toMatchObject([{ name: 'Full Body', workoutId: 'day', duration: SESSION_MS / 1000 }]);
  const [{ input: change }] = server.sent('UpdateActivity') as [{ input: { id: string; name: string } }];
  expect(change.name).toBe('Leg day');
  expect(openRoutes().at(-1)).toMatchObject(dayWith(change.id));
});

test('a session without a name, which no list would show, can’t be saved', async () => {
  await open(strength);
  write('Workout Name', '');
  await press('Save');
  expect(sentActivity()).toEqual([]);
});

test('a locked day says why it can’t be completed, and still gets its activity', async () => {
  await open(strength);
  const refusal = { __typename: 'UpdateWorkoutLocked', message: 'Week 4 opens on Monday' };
  server.on('UpdateWorkout', { data: { updateWorkoutV2: refusal } });
  await press('Save');
  expect(toast()).toBe('Week 4 opens on Monday');
  expect(openRoutes().at(-1)).toMatchObject(dayWith(expect.any(String)));
});

test('a class lasts as long as planned, goes to Apple Health if wished, and the wish is kept', async () => {
  await open(pilates, 'PILATES');
  screen.getByText('20m');
  await press(screen.getByRole('switch', { name: 'Apple Health' }));
  await press('Save');
  expect(sentActivity()).toMatchObject([{ type: 'PILATES', description: 'Twenty minutes', duration: 1200 }]);
  const [[workout]] = calls('healthStore', 'saveWorkout') as [[{ type: string; start: number; end: number }]];
  expect([workout.type, workout.end - workout.start]).toEqual(['pilates', 1_200_000]);
  expect(getActivitySyncPreferencesFromMkkvStorage('PILATES').appleHealth).toBe(true);
});

test('a rough position is enough, without being asked for the exact one, and is all that is sent', async () => {
  simulatedDevice.permissions.set({ locationInUse: 'limited' });
  await open(strength);
  await press('Save');
  const [{ lat, lon }] = sentActivity() as [{ lat: number; lon: number }];
  expect([lat, lon]).toEqual([lat.toFixed(2), lon.toFixed(2)].map(Number));
  expect(calls('permissions', 'ask')).toEqual([]);
});

test('a discarded session leaves nothing behind', async () => {
  await open(strength);
  await press('Discard');
  await press('Discard workout');
  expect([sentActivity(), server.sent('UpdateWorkout')]).toEqual([[], []]);
  expect(openRoutes().at(-1)).toMatchObject(dayWith());
});
