import { act } from '@testing-library/react';

import { type AppClient, type CreateManualActivityInput, useAppClient } from '@/api';
import {
  getObjectFromMkkvStorage,
  getStringFromMkkvStorage,
  setObjectToMkkvStorage,
  setSessionToMkkvStorage,
  USER_ID,
} from '@/services/store';
import { renderHookInApp, server } from '@/testing';

import { ask } from '../../../e2e/support/world.ts';
import { sendKeptChanges } from '../workout/keptChanges';
import { createEntry } from './createEntry';
import { type KeptSession, sendSession } from './keptSession';

const entryAt = (startTime: number): CreateManualActivityInput => ({
  ...{ name: 'Home', type: 'RUN', startTime, duration: 1_800_000 },
  additionalRunInfo: { runType: 'EASY_RUN', distance: 5000, speed: 2.8 },
});

/** Each finishes something, and gives the way to send it. */
const KINDS = {
  'an entry': (startTime: number) => {
    const attempt = {};
    return (client: AppClient) => createEntry(client, attempt, entryAt(startTime));
  },
  'an entry that waited for a new sign-in': (startTime: number) => {
    setObjectToMkkvStorage('KEPT_CHANGES', [{ entry: entryAt(startTime), owner: getStringFromMkkvStorage(USER_ID)! }]);
    return async (client: AppClient) => {
      await sendKeptChanges(client);
      if (getObjectFromMkkvStorage('KEPT_CHANGES')!.length) throw new Error('It waits still');
    };
  },
  'a session': (createdOn: number) => {
    const workout = { id: 'day', __typename: 'DayStrength' } as const;
    act(() =>
      setSessionToMkkvStorage({ id: 'session', input: { name: 'Home', type: 'STRENGTH', createdOn }, workout }),
    );
    return (client: AppClient) => sendSession(client, getObjectFromMkkvStorage('FINISHED_SESSIONS')![0] as KeptSession);
  },
};

test.each(Object.entries(KINDS))(
  '%s is saved though the server lists nothing, and once after a lost answer',
  async (_, finish) => {
    const { result, world } = await renderHookInApp(useAppClient, { as: 'new' });
    const save = (send: ReturnType<typeof finish>) =>
      act(() =>
        send(result.current).then(
          () => 'saved',
          () => 'failed',
        ),
      );
    const refusal = { errors: [{ message: 'startDate must be before endDate' }] };
    const ticked = { __typename: 'DayStrength', id: 'day', completed: true, skipped: false };
    server.on('UpdateWorkout', { data: { updateWorkoutV2: ticked } });
    server.on('GetAllActivitiesByDate', () => new Promise(() => {}));
    expect(await save(finish(world!.now - 86_400_000))).toBe('saved');

    server.on('GetAllActivitiesByDate', ({ variables }) =>
      Number(variables.startDate) < Number(variables.endDate) ? undefined : refusal,
    );
    let isLost = true;
    for (const operation of ['createManualActivity', 'saveBasicActivity']) {
      server.on(operation, async ({ query, variables }) => {
        if (!isLost) return undefined;
        isLost = false;
        await ask(world!, 'new', query, variables);
        throw new TypeError('Connection lost');
      });
    }
    const again = finish(world!.now - 3_600_000);
    expect([await save(again), await save(again)]).toEqual(['failed', 'saved']);
    expect(server.asked().filter((name) => /^(createManual|saveBasic)Activity$/.test(name))).toHaveLength(2);
  },
);
