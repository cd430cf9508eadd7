import { act, fireEvent, screen } from '@testing-library/react';
import { type ComponentProps, useEffect } from 'react';

import { WorkoutsDoneHere } from '@/app/WorkoutsDoneHere';
import { simulatedDevice } from '@/platform/simulator';
import { usePendingActivitySelector } from '@/record/PendingActivityProvider';
import type { PendingActivity } from '@/running/recording/model';
import { session } from '@/running/workout/finishedActivity';
import { flush, keep } from '@/services/outbox';
import { ROUTE_TRAIN_DAY_DETAIL } from '@/services/routes';
import {
  deleteWorkoutFromMkkvStorage,
  MkkvStorage,
  RECORD_ACTIVITY,
  RECORD_ACTIVITY_STATUS,
  setPhoneWorkoutToMkkvStorage,
} from '@/services/store';
import { calls, openRouteNames, openRoutes, pass, press, renderScreen, server, settle, toast } from '@/testing';
import type { AppOptions } from '@/testing/render';
import { STRENGTH_LEARN_MORE_ARTICLE_ID } from '@/text/constants/articles';

import { keptRun } from '../../../e2e/screens/activities.ts';
import { findDay, hillyWorld } from '../../../e2e/screens/workout.ts';
import { ask } from '../../../e2e/support/world.ts';
import { TrainDayDetailScreen } from './TrainDayDetailScreen';

type Props = ComponentProps<typeof TrainDayDetailScreen>;
const app: { navigation?: Props['navigation']; setPending?: (pending: PendingActivity) => void } = {};

function Day(props: Props) {
  const setPending = usePendingActivitySelector((uploads) => uploads.setPendingActivity);
  useEffect(() => void Object.assign(app, { navigation: props.navigation, setPending }));
  return (
    <>
      <WorkoutsDoneHere />
      <TrainDayDetailScreen {...props} />
    </>
  );
}

async function turnTo(params: Props['route']['params']) {
  act(() => app.navigation!.setParams(params));
  await settle();
  await pass(1);
}

async function openDay(kind: string, { week, ...options }: AppOptions & { week?: number } = {}) {
  const as = options.as ?? 'zoe';
  const { world, client } = await renderScreen(ROUTE_TRAIN_DAY_DETAIL, Day, {
    as,
    world: options.as ? undefined : hillyWorld,
    params: { dayId: '' },
    ...options,
  });
  const askServer = <Data,>(query: string, variables?: object) => ask<Data>(world!, as, query, variables);
  const dayId = await findDay(askServer, kind, week);
  await turnTo({ dayId });
  await screen.findByTestId('description');
  return { dayId, askServer, client };
}

const FAILED = 'Something went wrong, please try again';
const tick = () => screen.getByRole('checkbox');

describe('the tick', () => {
  // The race is the last entry of the last week.
  const lastDay = () =>
    openDay('RACE', {
      as: 'ana',
      world: { accounts: { ana: { activeWeek: 12 } } },
      flags: { manual_activities_v2: false },
    });

  test('opens the milestone once the server has agreed', async () => {
    await lastDay();
    fireEvent.click(tick());
    expect(toast()).toMatch(/Ana!$/);
    expect(openRouteNames()).toEqual(['TrainDayDetail']);
    await settle();
    expect(openRoutes().at(-1)).toEqual({ name: 'PlanMilestone', params: { isPlanHalfway: false } });
  });

  test.each([
    ['refusal', { data: { updateWorkoutV2: { __typename: 'UpdateWorkoutLocked', message: 'Locked' } } }],
    ['failure', { errors: [{ message: 'Out of order' }] }],
  ])('is taken back after a %s, with all celebration', async (_, answer) => {
    await lastDay();
    server.on('UpdateWorkout', answer);
    await press(tick());
    await pass(50);
    expect(tick().getAttribute('aria-checked')).toBe('false');
    expect(toast()).toBe(FAILED);
    expect(openRouteNames()).toEqual(['TrainDayDetail']);
  });

  test('of a skipped day asks before it unskips', async () => {
    const { dayId: id } = await openDay('EASY_RUN');
    await press(/^Skip\s*Workout/);
    expect(screen.queryByTestId('start-workout-button')).toBeNull();
    await press(tick());
    await screen.findByText('Unskip workout?');
    await press(screen.getAllByRole('button', { name: 'Unskip Workout' }).at(-1)!);
    expect(server.sent('UpdateWorkout')).toEqual([{ input: { id, skipped: true } }, { input: { id, skipped: false } }]);
  });
});

test('a workout without a lock is open', async () => {
  server.change = (key, value) => (key === 'lockedV3' ? null : value);
  const { dayId: id } = await openDay('EASY_RUN');
  await press(tick());
  expect(server.sent('UpdateWorkout')).toEqual([{ input: { id, completed: true } }]);
});

test('a run’s badge shows the picture of the race that its plan is for, as in the history', async () => {
  const { askServer } = await openDay('Day', { as: 'ana' });
  const { order } = await askServer<{ order: { race: { imageUrl: string } } }>(
    '{ order: getActiveOrderV2 { race { imageUrl } } }',
  );
  const pictures = [...screen.getAllByTestId('linked-activity-cards')[0]!.querySelectorAll('image')];
  expect(pictures.map((each) => each.getAttribute('href'))).toContain(order.race.imageUrl);
});

test('a workout whose run waits on the phone is done and says so, until the run is deleted', async () => {
  const { dayId: workoutId } = await openDay('EASY_RUN');
  act(() => setPhoneWorkoutToMkkvStorage({ ...keptRun('kept', 'Canal', 0), workoutId } as never));
  await settle();
  expect(tick().getAttribute('aria-checked')).toBe('true');
  expect(screen.queryByTestId('start-workout-button')).toBeNull();
  screen.getByText(/^Oops, activity upload failed/);

  act(() => deleteWorkoutFromMkkvStorage('kept'));
  await settle();
  expect(tick().getAttribute('aria-checked')).toBe('false');
  screen.getByTestId('start-workout-button');
});

describe('the note', () => {
  const KEPT = 'Kept on this phone and sent later';
  const notesSent = () => server.sent('UpdateWorkoutNotes').map(({ input }) => (input as { note: string }).note);
  const field = () => screen.getByPlaceholderText<HTMLTextAreaElement>('Add some notes');
  const write = (value: string) => {
    act(() => field().focus());
    fireEvent.change(field(), { target: { value } });
  };

  test('outlasts a passing error of the server, and is sent once only after that', async () => {
    await openDay('EASY_RUN');
    server.on('UpdateWorkoutNotes', { errors: [{ message: 'Execution timed out' }] });
    write(' Sore calf ');
    await press('Done');
    expect([field().value, toast()]).toEqual(['Sore calf', KEPT]);

    server.on('UpdateWorkoutNotes', undefined);
    await pass(10_000);
    for (const button of ['Edit', 'Done', 'Edit', 'Done']) await press(button);
    expect(notesSent()).toEqual(['Sore calf', 'Sore calf']);
    write('Windy');
    await press('Done');
    expect([notesSent().length, toast()]).toEqual([3, 'Note saved']);
  });

  test('is saved when its day is left, and not erased by a look at it', async () => {
    const { dayId } = await openDay('EASY_RUN');
    write('Windy');
    await turnTo({ dayId: 'another' });
    await turnTo({ dayId });
    await press('Edit');
    await press('Done');
    expect(field().value).toBe('Windy');
    expect(notesSent()).toEqual(['Windy']);
  });

  test('is saved when the app is left in the middle of it', async () => {
    await openDay('EASY_RUN');
    write('Windy');
    act(() => simulatedDevice.system.set({ appState: 'background' }));
    await settle();
    expect(notesSent()).toEqual(['Windy']);
  });

  test('is not lost when its day was left before the server failed', async () => {
    await openDay('EASY_RUN');
    server.on('UpdateWorkoutNotes', { errors: [{ message: 'Execution timed out' }] });
    write('Windy');
    await turnTo({ dayId: 'another' });
    expect(toast()).toBe(KEPT);
    server.on('UpdateWorkoutNotes', undefined);
    await pass(10_000);
    expect(notesSent()).toEqual(['Windy', 'Windy']);
  });
});

describe('a run that has just been saved', () => {
  type Server = Awaited<ReturnType<typeof openDay>>['askServer'];
  const findRun = async (askServer: Server) => {
    const query = '{ page: getAllActivities(limit: 1) { activities { id } } }';
    return (await askServer<{ page: { activities: { id: string }[] } }>(query)).page.activities[0]!.id;
  };
  const link = (askServer: Server, id: string, workoutId: string) =>
    askServer('mutation ($input: LinkActivityInput!) { linkActivity(input: $input) { id } }', {
      input: { id, workoutId },
    });

  test('is waited for, and cheered when it has come', async () => {
    const { dayId, askServer } = await openDay('EASY_RUN');
    const activityId = await findRun(askServer);
    act(() => app.setPending!({ activityId, workoutId: dayId, status: 'success' }));
    await turnTo({ dayId, newActivityId: activityId });
    screen.getByText('Processing activity...');

    await link(askServer, activityId, dayId);
    await pass(1000);
    await screen.findByTestId('linked-activity-cards');
    expect(screen.queryByText('Processing activity...')).toBeNull();
    expect(toast()).toMatch(/!$/);

    const asked = server.asked().length;
    await pass(10_000, 1000);
    expect(server.asked()).toHaveLength(asked);
  });

  test('has not failed once it has come, though the answer to its upload is lost', async () => {
    const { dayId: workoutId, askServer } = await openDay('EASY_RUN');
    const activityId = await findRun(askServer);
    act(() => {
      setPhoneWorkoutToMkkvStorage({ ...keptRun(activityId, 'Canal', 0), workoutId } as never);
      app.setPending!({ activityId, workoutId, status: 'started' });
    });
    await turnTo({ dayId: workoutId, newActivityId: activityId });
    await link(askServer, activityId, workoutId);
    await pass(3000);
    await screen.findByTestId('linked-activity-cards');
    expect(screen.queryByText(/^Oops|^Processing/)).toBeNull();

    act(() => app.setPending!({ activityId, workoutId, status: 'failure' }));
    await settle();
    expect(screen.queryByText(/^Oops|^Processing/)).toBeNull();
  });

  async function keepSession(kept: object) {
    for (const operation of ['saveBasicActivity', 'UpdateWorkout']) server.on(operation, { status: 500 });
    keep(session, 'session', kept as never);
    await act(flush);
  }

  test('has not failed as a session either that the server has, and whose workout is still to be ticked off', async () => {
    // After a while the day asks what could be linked to it, which tells of the activity, too.
    server.on('GetAllUnlinkedActivities', { status: 500 });
    const { dayId: workoutId, askServer } = await openDay('EASY_RUN');
    const activityId = await findRun(askServer);
    await keepSession({ activityId, input: { workoutId }, workout: { id: workoutId } });
    screen.getByText(/^Oops/);
    await link(askServer, activityId, workoutId);
    await turnTo({ dayId: workoutId, newActivityId: activityId });
    await pass(3000);
    await screen.findByTestId('linked-activity-cards');
    expect(screen.queryByText(/^Oops|^Processing/)).toBeNull();
  });

  test('has not failed as a session that the plan shows, though its answer is lost', async () => {
    const { dayId: workoutId, askServer, client } = await openDay('DayStrength');
    const input = { type: 'STRENGTH', workoutId, createdOn: Date.now() - 3_600_000, duration: 2400 };
    await keepSession({ input, workout: { id: workoutId } });
    screen.getByText(/^Oops/);
    await askServer('mutation ($input: SaveBasicActivityInput!) { saveBasicActivity(input: $input) { id } }', {
      input,
    });
    await act(() => client.loadPlan());
    await screen.findByTestId('linked-activity-cards');
    expect(screen.queryByText(/^Oops|^Processing/)).toBeNull();
  });

  test('is asked for in small questions, without the whole plan, and given up after a minute', async () => {
    const { dayId } = await openDay('EASY_RUN');
    await pass(1000);
    const plans = server.sent('GetWeekDetail').length;
    act(() => app.setPending!({ activityId: 'never', workoutId: dayId, status: 'success' }));
    await turnTo({ dayId, newActivityId: 'never' });
    screen.getByText('Processing activity...');
    await pass(66_000, 6000);
    const asked = server.sent('GetPlanNews').length;
    expect(asked).toBeGreaterThan(5);
    expect(screen.queryByText('Processing activity...')).toBeNull();
    await pass(12_000, 6000);
    expect(server.sent('GetPlanNews')).toHaveLength(asked);
    expect(server.sent('GetWeekDetail')).toHaveLength(plans);
  }, 30_000);
});

test.each([
  ['a skip', 'UpdateWorkout', [/^Skip\s*Workout/]],
  ['a link to an activity', 'LinkActivity', [/^Link\s*Activity/, /Run 1/]],
])('%s that fails is not taken back without a word', async (_, mutation, buttons) => {
  await openDay('EASY_RUN');
  server.on(mutation, { errors: [{ message: 'Out of order' }] });
  for (const button of buttons) await press(button);
  expect(server.sent(mutation)).toHaveLength(1);
  expect(toast()).toBe(FAILED);
});

test('a run that was done after the day was opened can be linked to it', async () => {
  const { askServer } = await openDay('EASY_RUN');
  const run = { type: 'RUN', name: 'Just now', startTime: Date.now() - 3_600_000, duration: 1_800_000 };
  await askServer('mutation ($input: CreateManualActivityInput!) { createManualActivity(input: $input) { id } }', {
    input: { ...run, additionalRunInfo: { distance: 5000 } },
  });
  await press(/^Link\s*Activity/);
  await screen.findByText('Just now');
});

describe('a switch of the target', () => {
  const isOn = () => screen.getByRole('switch').getAttribute('aria-checked') === 'true';

  test('turns back when it fails', async () => {
    await openDay('LONG_RUN');
    server.on('OverrideSpeedTargetForWorkout', { errors: [{ message: 'Out of order' }] });
    await press(screen.getByRole('switch'));
    expect([isOn(), toast()]).toEqual([false, 'Something went wrong - please try again']);
  });

  test('shows what the server has made of it once the run comes', async () => {
    await openDay('LONG_RUN');
    server.on('GetWeekDetail', { status: 500 });
    await press(screen.getByRole('switch'));
    expect(isOn()).toBe(false);

    server.on('GetWeekDetail', undefined);
    act(() => simulatedDevice.system.set({ appState: 'background' }));
    act(() => simulatedDevice.system.set({ appState: 'active' }));
    await settle();
    expect(isOn()).toBe(true);
  });
});

test.each([
  ['DayStrength', false, { name: 'StrengthStack', params: { screen: 'StrengthPartsOverview' } }],
  ['DayStrength', true, { name: 'StrengthStack', params: { screen: 'StrengthWorkout' } }],
  ['DayPilates', false, { name: 'MobilityPilatesStack', params: { params: { workoutType: 'PILATES' } } }],
])('%s starts in its player', async (kind, isV2, route) => {
  await openDay(kind, { flags: { strength_v2: isV2 } });
  await press('Start Workout');
  expect(openRoutes().at(-1)).toMatchObject(route);
});

test('Start leads back to a run in progress', async () => {
  await openDay('EASY_RUN');
  act(() => {
    MkkvStorage.set(RECORD_ACTIVITY, JSON.stringify({ id: 'run', type: 'RUN', summary: {} }));
    MkkvStorage.set(RECORD_ACTIVITY_STATUS, 'paused');
  });
  await press('Start Workout');
  expect(openRouteNames().at(-1)).toBe('RecordActivityStack');
});

test('only the first strength day is introduced, and it can be copied', async () => {
  const { askServer } = await openDay('DayStrength');
  await press('Introduction to Strength');
  expect(calls('supportChat', 'openArticle')).toEqual([[STRENGTH_LEARN_MORE_ARTICLE_ID]]);
  await press(/For full workout details/);
  expect(calls('sharing', 'copyText')[0]![0]).toMatch(/^.+ with Kelvo ✅\n\n[^]+\n\n.+ \(Week 1\/\d+\)$/);

  await turnTo({ dayId: await findDay(askServer, 'DayStrength', 2) });
  await screen.findByTestId('description');
  expect(screen.queryByText('Introduction to Strength')).toBeNull();
});

test('what was saved for a plan that was ended on another device is shown in the history', async () => {
  const { dayId, askServer } = await openDay('EASY_RUN');
  const { order } = await askServer<{ order: { id: string } }>('{ order: getActiveOrderV2 { id } }');
  await askServer(`mutation { disableOrder(input: { orderId: "${order.id}", disable: true }) { id } }`);
  await turnTo({ dayId, newActivityId: 'run' });
  await pass(4000, 1000);
  expect([toast(), openRouteNames().at(-1)]).toEqual([
    'Saved. This workout was removed on another device meanwhile',
    'SecureRoot',
  ]);
});
