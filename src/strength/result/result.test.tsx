import { CommonActions, StackActions } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import type { ComponentProps } from 'react';

import type { ServerRequest } from '@/api/testing/server';
import { simulatedDevice } from '@/platform/simulator';
import { navigationRef } from '@/services/navigation';
import { flush, waiting } from '@/services/outbox';
import { ROUTE_STRENGTH_RESULT, ROUTE_STRENGTH_STACK } from '@/services/routes';
import { getActivitySyncPreferencesFromMkkvStorage, MkkvStorage } from '@/services/store';
import { calls, openRoutes, pass, press, renderScreen, server, settle, toast } from '@/testing';
import type { AppOptions } from '@/testing/render';

import { hillyWorld } from '../../../e2e/screens/workout.ts';
import { ask } from '../../../e2e/support/world.ts';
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

const SAVE = 'mutation ($input: SaveBasicActivityInput!) { saveBasicActivity(input: $input) { id } }';

function open(
  day: FinishedSession['day'],
  workoutType: FinishedSession['workoutType'] = 'STRENGTH',
  options: AppOptions = {},
) {
  simulatedDevice.clock.stop();
  const startTime = simulatedDevice.clock.state().simulated - SESSION_MS;
  return renderScreen(ROUTE_STRENGTH_RESULT, BasicActivityResultScreen, {
    params: { workoutType, day, startTime, lasted: SESSION_MS },
    ...options,
  });
}

const sentActivity = () => server.sent('saveBasicActivity').map(({ input }) => input as Record<string, unknown>);
const write = (label: string, value: string) => fireEvent.change(screen.getByLabelText(label), { target: { value } });
const dayWith = (newActivityId?: unknown) => ({
  name: 'WorkoutStack',
  params: { screen: 'TrainDayDetail', params: { dayId: 'day', newActivityId } },
});

const ticked = { data: { updateWorkoutV2: { ...strength, completed: true, skipped: false } } };

test('a session that can’t be sent waits on the phone as it was written, and then only takes the missing steps', async () => {
  await open(strength);
  server.on('UpdateWorkout', { status: 500 });
  write('Workout Name', 'Leg day');
  for (const name of ['Strava', 'Apple Health', 'Apple Health']) await press(screen.getByRole('switch', { name }));
  await press('Save');
  expect(getActivitySyncPreferencesFromMkkvStorage('STRENGTH')).toEqual({ strava: false, appleHealth: false });
  expect([toast(), openRoutes().at(-1)]).toEqual([
    'Kept on this phone and sent later',
    expect.objectContaining(dayWith()),
  ]);

  server.on('UpdateWorkout', ticked);
  await act(flush);
  expect(sentActivity()).toMatchObject([
    { name: 'Leg day', workoutId: 'day', duration: SESSION_MS / 1000, syncToStrava: false },
  ]);
  expect(waiting()).toEqual([]);
});

test('on a weak signal the screen lets go after a while, and the session arrives once all the same', async () => {
  await open(strength);
  let answer = () => {};
  server.on('UpdateWorkout', () => new Promise((resolve) => (answer = () => resolve(ticked))));
  await press('Save');
  await pass(9000);
  expect(openRoutes()).toHaveLength(1);
  await pass(1000);
  expect(openRoutes().at(-1)).toMatchObject(dayWith());
  const again = flush();
  answer();
  await act(() => again);
  expect([sentActivity().length, server.sent('UpdateWorkout').length, waiting()]).toEqual([1, 1, []]);
});

test('a session that has no room on the phone either stays on the screen', async () => {
  const set = MkkvStorage.set.bind(MkkvStorage);
  const full = jest.spyOn(MkkvStorage, 'set').mockImplementation((key, value) => {
    if (key === 'OUTBOX') throw new Error('The phone is full');
    set(key, value);
  });
  await open(strength);
  server.on('saveBasicActivity', { status: 500 });
  await press('Save');
  expect([toast(), openRoutes().length]).toEqual(['Something went wrong, please try again', 1]);
  full.mockRestore();
  await press('Save');
  expect(openRoutes().at(-1)).toMatchObject(dayWith());
});

describe('a plan that was rebuilt on another device during the session', () => {
  type Day = { id: string; __typename: string; date: string; completed: boolean; linkedActivitiesV2: { id: string }[] };
  const FIELDS = 'id date completed linkedActivitiesV2 { id }';
  const DAYS = `{ order: getActiveOrderV2 { plan { weeks { days { __typename
    ... on DayStrength { ${FIELDS} } ... on DayPilates { ${FIELDS} } } } } } }`;

  /** Ends the plan's first session of this kind, once its plan has been changed. */
  async function endSession(type: 'STRENGTH' | 'PILATES', changeFor: (date: string) => string) {
    const Result = (props: ComponentProps<typeof BasicActivityResultScreen>) =>
      props.route.params.day.id ? <BasicActivityResultScreen {...props} /> : null;
    const { world, client } = await renderScreen(ROUTE_STRENGTH_RESULT, Result, {
      as: 'zoe',
      world: { ...hillyWorld, config: { planSeconds: 0 } },
      params: { workoutType: type, day: { ...strength, id: '' }, startTime: 0, lasted: SESSION_MS },
    });
    const askServer = <Data,>(query: string) => ask<Data>(world!, 'zoe', query);
    const planned = type === 'STRENGTH' ? strength : pilates;
    const days = async () => {
      const { order } = await askServer<{ order: { plan: { weeks: { days: Day[] }[] } } }>(DAYS);
      return order.plan.weeks.flatMap((week) => week.days).filter((day) => day.__typename === planned.__typename);
    };
    await client.loadPlan();
    const [former] = await days();
    await askServer(`mutation { ${changeFor(former!.date)} { __typename } }`);
    const params = { day: { ...planned, id: former!.id }, startTime: world!.now - SESSION_MS };
    act(() => navigationRef.dispatch(CommonActions.setParams(params)));
    await settle();
    await press('Save');
    return { former: former!, now: (await days()).find(({ date }) => date === former!.date), askServer };
  }

  test.each(['STRENGTH', 'PILATES'] as const)('%s belongs to the one that took the old one’s place', async (type) => {
    const { former, now } = await endSession(type, () => 'updateParameters(input: { terrain: Flat })');
    expect(now!.id).not.toBe(former.id);
    expect(now).toMatchObject({ completed: true, linkedActivitiesV2: [expect.anything()] });
    const [{ id }] = now!.linkedActivitiesV2 as [{ id: string }];
    expect(openRoutes().at(-1)?.params).toMatchObject({ params: { dayId: now!.id, newActivityId: id } });
    expect(toast()).toBe('Your plan was changed on another device');
  });

  test('so it does when another plan was started, and the server still ticks the old workout off', async () => {
    const startOn = (date: string) => `
      createSubOrderV2(input: { planId: "TWELVE_WEEK_HALF", planStartDate: "${date}" }) { id }
      updateMobilityPilates(input: { workoutType: PILATES, dayOfWeek: SUNDAY })`;
    const { former, now } = await endSession('PILATES', startOn);
    expect(now!.id).not.toBe(former.id);
    expect(now).toMatchObject({ completed: true, linkedActivitiesV2: [expect.anything()] });
  });

  test('a session that the plan has no place for any more is saved, free to be linked, and the runner reads so', async () => {
    const { now, askServer } = await endSession(
      'PILATES',
      () => 'updateMobilityPilates(input: { workoutType: PILATES })',
    );
    expect(now).toBeUndefined();
    expect(toast()).toMatch(/^Saved. This workout was removed/);
    const { all } = await askServer<{ all: { activities: object[] } }>(
      '{ all: getAllActivities(unlinked: true, activityType: [PILATES]) { activities { name } } }',
    );
    expect(all.activities).toEqual([{ name: 'Core' }]);
  });
});

test('a session whose answer was lost before a kill comes back as it was written, and is stored once, beside the morning’s', async () => {
  const { world } = await open(strength, 'STRENGTH', { as: 'ana' });
  const { params } = openRoutes()[0] as { params: FinishedSession };
  const morning = { name: 'Morning', type: 'STRENGTH', createdOn: params.startTime - 3_600_000 };
  await ask(world!, 'ana', SAVE, { input: morning });
  // The server may answer with whole days.
  const listDay = async ({ query, variables }: ServerRequest) => {
    const startDate = Number(variables.startDate) - 43_200_000;
    return { data: await ask(world!, 'ana', query, { ...variables, startDate }) };
  };
  server.on('GetAllActivitiesByDate', listDay);
  server.on('saveBasicActivity', async () => {
    const [input] = sentActivity();
    // The server may give each request an activity of its own.
    const { workoutId: _, ...rest } = input!;
    await ask(world!, 'ana', SAVE, { input: rest });
    throw new TypeError('Failed to fetch');
  });
  write('Workout Name', 'Legs');
  await press('Save');
  await waitFor(() => expect(toast()).toBeDefined());
  server.answer = undefined;
  server.on('GetAllActivitiesByDate', listDay);

  await act(async () => navigationRef.dispatch(StackActions.replace(ROUTE_STRENGTH_RESULT, params)));
  await settle();
  expect(screen.getByLabelText<HTMLInputElement>('Workout Name').value).toBe('Legs');
  write('Workout Name', 'Leg day');
  await press('Save');
  await waitFor(() => expect(waiting()).toEqual([]));
  expect(sentActivity()).toHaveLength(1);
  const { all } = await ask<{ all: { activities: object[] } }>(
    world!,
    'ana',
    '{ all: getAllActivities(activityType: [STRENGTH], limit: 2) { activities { name } } }',
  );
  expect(all.activities).toEqual([{ name: 'Leg day' }, { name: 'Morning' }]);
});

test('a session that arrived before a kill, and whose workout wasn’t ticked off yet, is stored once', async () => {
  await open(strength, 'STRENGTH', { as: 'ana' });
  const { params } = openRoutes()[0] as { params: FinishedSession };
  server.on('UpdateWorkout', { status: 500 });
  await press('Save');
  await waitFor(() => expect(toast()).toBeDefined());

  server.on('UpdateWorkout', ticked);
  await act(async () => navigationRef.dispatch(StackActions.replace(ROUTE_STRENGTH_RESULT, params)));
  await settle();
  write('Workout Name', 'Leg day');
  await press('Save');
  expect([sentActivity().length, waiting()]).toEqual([1, []]);
  expect(server.sent('UpdateActivity')).toMatchObject([{ input: { name: 'Leg day' } }]);
});

test('a session of a workout without a title is named after its kind', async () => {
  await open({ ...strength, strengthTitle: null });
  await press('Save');
  expect(sentActivity()).toEqual([expect.objectContaining({ name: 'Strength' })]);
});

test('a session without a name can’t be saved', async () => {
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

test('a session waits on its save screen for its runner, and leaves nothing behind when they discard it', async () => {
  await open(strength);
  const routes = [{ name: ROUTE_STRENGTH_STACK }];
  const inSession = jest.spyOn(navigationRef, 'getRootState').mockReturnValue({ routes } as never);
  await act(flush);
  inSession.mockRestore();
  expect(waiting()).toHaveLength(1);
  await press('Discard');
  await press('Discard workout');
  expect([sentActivity(), server.sent('UpdateWorkout'), waiting()]).toEqual([[], [], []]);
  expect(openRoutes().at(-1)).toMatchObject(dayWith());
});
