import { act, screen } from '@testing-library/react';

import { simulatedDevice } from '@/platform/simulator';
import { saveEntry } from '@/running/workout/finishedActivity';
import { addLogSink, type LogLine } from '@/services/logger';
import { ROUTE_ACTIVITIES_UNSYNCED } from '@/services/routes';
import { clearRunnersData } from '@/services/signOut';
import {
  getWorkoutIdsFromMmkvStorage,
  RECORD_ACTIVITY,
  RECORD_ACTIVITY_STATUS,
  setAppleHealthWorkoutToMkkvStorage,
  setObjectToMkkvStorage,
  setPhoneWorkoutToMkkvStorage,
  setStringToMkkvStorage,
  USER_ID,
} from '@/services/store';
import { press, renderHookInApp, renderScreen, server, settle, toast } from '@/testing';

import { keptRun } from '../../../e2e/screens/activities.ts';
import { ask } from '../../../e2e/support/world.ts';
import { UnsyncedWorkoutsScreen } from './UnsyncedWorkoutsScreen';
import { type PassOptions, readPassState, runUploadPass } from './uploadPass';
import { useUnsyncedWorkouts } from './useUnsyncedWorkouts';

const keep = (id: string, owner?: string) =>
  setPhoneWorkoutToMkkvStorage(keptRun(id, `Run ${id}`, +new Date(2026, 2, 4, 0, 30)) as never, owner);

const answerWith = (text: string, contentType = '', rest: Partial<Response> = {}) =>
  ({ status: 200, headers: new Headers({ 'content-type': contentType }), text: async () => text, ...rest }) as Response;

/** Answers uploads with the status given for their id, else accepts them. Gives the ids as they arrive. */
function receiveUploads(statuses: Record<string, number> = {}, meanwhile?: (id: string) => void) {
  const received: string[] = [];
  const others = globalThis.fetch;
  globalThis.fetch = async (address, options) => {
    if (!String(address).endsWith('Upload')) return others(address, options);
    const body = JSON.parse(options!.body as string);
    const { id } = body.workout ?? body;
    received.push(id);
    meanwhile?.(id);
    return answerWith('', '', { status: statuses[id] ?? 200 });
  };
  return received;
}

describe('a pass', () => {
  const track = jest.fn();
  const completeWorkout = jest.fn();
  const upload = (options?: PassOptions, userId: string | null = 'me') =>
    runUploadPass(
      {
        track,
        completeWorkout,
        getAuthToken: async () => 'token',
        getUserId: async () => userId,
      },
      options,
    );

  beforeEach(() => {
    track.mockClear();
    completeWorkout.mockClear();
    setStringToMkkvStorage(USER_ID, 'me');
  });

  test('goes on after a failure, keeps what failed or came meanwhile, and is joined by a second call', async () => {
    keep('a');
    keep('b');
    keep("another's", 'somebody');
    setAppleHealthWorkoutToMkkvStorage({ id: 'health', startTimestamp: 1 });
    const received = receiveUploads({ b: 504 }, (id) => id === 'a' && keep('late'));

    const [first, second] = [upload(), upload()];
    expect(readPassState().isSyncing).toBe(true);
    const text =
      'ROD: Failed to upload unsynced activities: Failed to upload (1) unsynced activities - backed up again.';
    await expect(first).rejects.toThrow(text);
    await expect(second).rejects.toThrow(text);

    expect(received).toEqual(['a', 'b', 'health']);
    expect(getWorkoutIdsFromMmkvStorage()).toEqual(['b', 'late']);
    expect(readPassState()).toEqual({ isSyncing: false, delivered: ['a', 'health'] });
    expect(completeWorkout.mock.calls).toEqual([[expect.objectContaining({ id: 'a' })]]);
    expect(track).toHaveBeenCalledWith('ROD: Fail to upload unsynced activities backed up again', {
      count: 1,
      activityIds: '["b"]',
      activityNames: '["Run b"]',
    });
  });

  test('that fails after the signal is back is repeated for those who joined it', async () => {
    keep('a');
    const statuses = { a: 504 };
    simulatedDevice.network.set({ state: 'offline' });
    const received = receiveUploads(statuses, () => {
      simulatedDevice.network.set({ state: 'online' });
      if (received.length > 1) statuses.a = 200;
    });
    await upload();
    expect([received, getWorkoutIdsFromMmkvStorage()]).toEqual([['a', 'a'], []]);
  });

  test.each([
    ['a café’s page', answerWith('<h1>Free WiFi</h1>', 'text/html; charset=utf-8'), true],
    ['a proxy’s notice', answerWith('Notice: back soon <p>Thank you</p>', 'text/html'), true],
    ['a page without a type', answerWith('\n<!-- moved -->\n<!DOCTYPE html><html></html>'), true],
    ['another host', answerWith('{}', '', { url: 'https://login.example/ok' }), true],
    ['the server, in a word', answerWith('OK', 'text/html'), false],
  ])('believes only the server that it has a run: %s', async (_, answer, isKept) => {
    keep('run');
    setAppleHealthWorkoutToMkkvStorage({ id: 'health', startTimestamp: 1 });
    globalThis.fetch = async () => answer;
    await upload().catch(() => {});
    expect(getWorkoutIdsFromMmkvStorage()).toEqual(isKept ? ['run', 'health'] : []);
  });

  test('sends a run that was too large again only when asked to, and reports it without its content', async () => {
    keep('long');
    const statuses = { long: 413 };
    const received = receiveUploads(statuses);
    const lines: LogLine[] = [];
    const stop = addLogSink((line) => lines.push(line));
    await expect(upload()).rejects.toThrow();
    stop();
    expect(lines.find(({ text }) => text.endsWith('status: 413'))).toEqual({
      level: 'error',
      text: expect.any(String),
      detail: { id: 'long', size: expect.any(Number), status: 413 },
    });

    received.length = 0;
    await upload();
    expect([received, getWorkoutIdsFromMmkvStorage()]).toEqual([[], ['long']]);

    statuses.long = 200;
    await upload({ retriesTooLarge: true });
    expect([received, getWorkoutIdsFromMmkvStorage()]).toEqual([['long'], []]);
  });

  test("stops when the phone changes hands, so that no run lands in the next runner's account", async () => {
    keep('a', 'me');
    keep('b', 'me');
    const received = receiveUploads({}, () => {
      void clearRunnersData();
      setStringToMkkvStorage(USER_ID, 'next');
    });
    await upload();
    expect([received, completeWorkout.mock.calls]).toEqual([['a'], []]);
    expect(readPassState()).toEqual({ isSyncing: false, delivered: [] });
    // Its workout is ticked off when its runner is back.
    setStringToMkkvStorage(USER_ID, 'me');
    expect(getWorkoutIdsFromMmkvStorage()).toEqual(['a', 'b']);
  });

  test('sends nothing under a recording, or without knowing the runner', async () => {
    keep('a');
    const received = receiveUploads();
    await expect(upload({}, null)).rejects.toThrow('Failed to upload phone activities 1. UserId could not be found.');
    track.mockClear();
    setStringToMkkvStorage(RECORD_ACTIVITY_STATUS, 'finished');
    await upload();
    expect([received, track.mock.calls, getWorkoutIdsFromMmkvStorage()]).toEqual([[], [], ['a']]);
  });
});

test('a kept run goes to the workout that a rebuilt plan has in its old one’s place, also after a restart', async () => {
  const config = { uploadSeconds: 0 };
  const { result, world } = await renderHookInApp(useUnsyncedWorkouts, { as: 'ana', world: { config } });
  type Day = { id?: string; date: string; runType: string; completed: boolean; linkedActivitiesV2: object[] };
  const days = async () => {
    const { order } = await ask<{ order: { plan: { weeks: { days: Day[] }[] } } }>(
      world!,
      'ana',
      `{ order: getActiveOrderV2 { plan { weeks { days { ... on Day { id date runType completed
        linkedActivitiesV2 { id } } } } } } }`,
    );
    return order.plan.weeks.flatMap((week) => week.days).filter(({ id }) => id);
  };
  const { id, date, runType } = (await days()).find(({ completed }) => !completed)!;
  const former = { id: 'former', date, runType };
  const run = { ...keptRun('kept', 'Canal', world!.now), workoutId: 'former', plannedWorkoutMetadata: { day: former } };
  act(() => setPhoneWorkoutToMkkvStorage(run as never));

  await act(() => result.current.uploadUnsyncedWorkouts());
  expect((await days()).find((day) => day.id === id)).toMatchObject({
    completed: true,
    linkedActivitiesV2: [{ id: 'kept' }],
  });
  expect(getWorkoutIdsFromMmkvStorage()).toEqual([]);
});

test("the screen lists and sends the runner's own workouts, and asks before it deletes one", async () => {
  await renderScreen(ROUTE_ACTIVITIES_UNSYNCED, UnsyncedWorkoutsScreen, { as: 'ana' });
  screen.getByText('No unsynced activities');
  act(() => {
    for (const id of ['a', 'b', 'c']) keep(id);
    keep('d', 'somebody');
  });
  await settle();
  expect(screen.getAllByText('2026-03-04')).toHaveLength(3);

  await press('Delete Run a');
  await press('Cancel');
  screen.getByText('Run a');
  await press('Delete Run a');
  await press('Delete');
  const received = receiveUploads({ c: 500 });
  await press('Sync activities');
  expect(received).toEqual(['b', 'c']);
  expect(toast()).toMatch(/^Failed to sync activities/);
  screen.getByText('Run c');

  await press('Delete all');
  screen.getByText('Run c');
  await press('Delete');
  screen.getByText('No unsynced activities');
  act(() => setStringToMkkvStorage(USER_ID, 'somebody'));
  screen.getByText('Run d');
});

test('an entry by hand that waits is listed and sent with the runs, and the buttons rest meanwhile', async () => {
  const { client } = await renderScreen(ROUTE_ACTIVITIES_UNSYNCED, UnsyncedWorkoutsScreen, { as: 'ana' });
  server.on('createManualActivity', { status: 500 });
  await act(() => saveEntry(client, { name: 'Tunnel', type: 'RUN', startTime: 1, duration: 60_000 }));
  screen.getByText('Tunnel');
  let answer = () => {};
  server.on('createManualActivity', () => new Promise((resolve) => (answer = () => resolve(undefined))));
  await press('Sync activities');
  expect(screen.getByRole('button', { name: 'Delete all' }).getAttribute('aria-disabled')).toBe('true');
  answer();
  await screen.findByText('No unsynced activities');
});

test('a finished run that waits for Save is neither listed nor deleted, and holds up the others with a word', async () => {
  await renderScreen(ROUTE_ACTIVITIES_UNSYNCED, UnsyncedWorkoutsScreen, { as: 'ana' });
  act(() => {
    ['saved', 'finished'].forEach((id) => keep(id));
    setObjectToMkkvStorage(RECORD_ACTIVITY, keptRun('finished', 'Run', 0) as never);
    setStringToMkkvStorage(RECORD_ACTIVITY_STATUS, 'finished');
  });
  await settle();
  expect(screen.getAllByText('2026-03-04')).toHaveLength(1);
  await press('Sync activities');
  expect(toast()).toMatch(/^Save your current activity first/);
  await press('Delete all');
  await press('Delete');
  expect(getWorkoutIdsFromMmkvStorage()).toEqual(['finished']);
});
