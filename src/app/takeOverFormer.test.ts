import { act } from '@testing-library/react';

import { useAppClient } from '@/api';
import { readDraft } from '@/services/drafts';
import { flush, waiting } from '@/services/outbox';
import { getStringFromMkkvStorage, MkkvStorage, USER_ID } from '@/services/store';
import { renderHookInApp, server } from '@/testing';

import { takeOverFormer } from './takeOverFormer';

test('what an earlier version has kept reaches the server after the update, each for its owner', async () => {
  await renderHookInApp(useAppClient);
  const owner = getStringFromMkkvStorage(USER_ID);
  const input = { name: 'Canal', type: 'RUN', startTime: 1 };
  const former = {
    UNSENT_SETTINGS: { autoPause: true, openWarmup: true, speedTarget: 'RPE' },
    UNSENT_NOTES: [{ id: 'exercise', exerciseId: 'squat', note: 'Heavy', before: '', owner }],
    KEPT_CHANGES: [
      { owner, entry: input },
      { owner, edit: { id: 'run', name: 'Lake', privateNote: 'Windy' }, savedOn: 1 },
      { owner, edit: { id: 'run', name: 'Hills' }, savedOn: 2 },
      { owner, draft: { of: 'run', texts: { description: 'Calm' } } },
      { owner: 'ben', edit: { id: 'bens', name: 'Hills' } },
    ],
    FINISHED_SESSIONS: [
      {
        id: 'session-1',
        input: { name: 'Legs', type: 'STRENGTH', createdOn: 1 },
        workout: { id: 'day', __typename: 'DayStrength' },
      },
    ],
    MANUAL_ACTIVITY_TRY: { input, before: [] },
  };
  for (const [key, value] of Object.entries(former)) MkkvStorage.set(key, JSON.stringify(value));

  act(takeOverFormer);
  await act(flush);
  expect(server.sent('UpdateRecordSettings')).toEqual([{ input: { autoPause: true } }]);
  expect(server.sent('UpdateWorkoutSettings')).toEqual([{ input: { openWarmup: true } }]);
  expect(server.sent('UpdateUomSpeedTarget')).toMatchObject([{ input: { speedTarget: 'RPE' } }]);
  expect(server.sent('UpdateStrengthExerciseNotes')).toMatchObject([{ input: { exerciseId: 'squat', note: 'Heavy' } }]);
  expect(server.sent('createManualActivity')).toEqual([{ input }]);
  expect(server.sent('saveBasicActivity')).toMatchObject([{ input: { name: 'Legs' } }]);
  expect(server.sent('UpdateActivity')).toEqual([{ input: { id: 'run', name: 'Hills', privateNote: 'Windy' } }]);
  expect([readDraft('run'), waiting()]).toEqual([{ description: 'Calm' }, []]);
  expect(Object.keys(former).filter((key) => MkkvStorage.getString(key))).toEqual([]);
});
