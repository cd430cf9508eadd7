import { act, fireEvent, screen } from '@testing-library/react';

import { sendKeptChanges } from '@/running/workout/keptChanges';
import { navigationRef } from '@/services/navigation';
import { keepRecord, ROUTE_ACTIVITY_EDIT, ROUTE_ACTIVITY_NOTE_MODAL, ROUTE_SIGN_UP } from '@/services/routes';
import { getObjectFromMkkvStorage } from '@/services/store';
import { keepLeftWork } from '@/services/unsavedWork';
import { openRoutes, press, renderScreen, server, settle, toast } from '@/testing';

import { ActivityEditScreen } from './ActivityEditScreen';
import { ActivityNoteModal } from './ActivityNoteModal';

const field = (testID: string) => screen.getByTestId<HTMLInputElement>(testID);
const type = (testID: string, value: string) => fireEvent.change(field(testID), { target: { value } });

const openEditor = (name = 'Loop') =>
  renderScreen(ROUTE_ACTIVITY_EDIT, ActivityEditScreen, {
    params: { activityId: 'a', textsKey: keepRecord({ name, description: 'Windy', privateNote: '' }) },
  });

test('texts are tidied, and only those that then differ are sent', async () => {
  await openEditor();
  type('activity-name-input', 'loop ');
  expect(field('activity-name-input').value).toBe('Loop ');
  await press('Update');
  type('activity-name-input', ' ');
  await press('Update');
  expect(server.sent('UpdateActivity')).toEqual([]);

  type('activity-name-input', 'Loop');
  type('activity-description-input', '');
  type('activity-notes-input', '  sore knee\n');
  await press('Update');
  expect(server.sent('UpdateActivity')).toEqual([{ input: { id: 'a', description: '', privateNote: 'Sore knee' } }]);
  expect(openRoutes()).toEqual([]);
});

test('a missing name stays missing', async () => {
  await openEditor('run');
  type('activity-description-input', 'calm');
  await press('Update');
  expect(server.sent('UpdateActivity')).toEqual([{ input: { id: 'a', description: 'Calm' } }]);
});

test.each([
  ['a refusal', { errors: [{ message: 'No' }] }, 'Error Updating Activity'],
  ['a lost request', () => Promise.reject(new TypeError('Failed to fetch')), undefined],
])('after %s the runner’s words stay', async (_, answer, expectedToast) => {
  await openEditor();
  server.on('UpdateActivity', answer);
  type('activity-name-input', 'Lake');
  await press('Update');
  expect([toast(), field('activity-name-input').value]).toEqual([expectedToast, 'Lake']);
  screen.getByText('Something went wrong, please try again');
});

test('words that were left when the session ended wait in the editor, and are sent by “Update” only', async () => {
  const { client, unmount } = await openEditor();
  type('activity-name-input', '');
  type('activity-description-input', 'calm ');
  await act(async () => navigationRef.dispatch({ type: 'PUSH', payload: { name: ROUTE_SIGN_UP } }));
  keepLeftWork();
  await sendKeptChanges(client);
  expect(server.sent('UpdateActivity')).toEqual([]);

  unmount();
  await openEditor();
  expect([field('activity-name-input').value, field('activity-description-input').value]).toEqual(['Loop', 'Calm']);
  await press('Update');
  expect(server.sent('UpdateActivity')).toEqual([{ input: { id: 'a', description: 'Calm' } }]);
  expect(getObjectFromMkkvStorage('KEPT_CHANGES')).toEqual([]);
});

test('who edits an activity that was deleted elsewhere reads so', async () => {
  await openEditor();
  server.on('UpdateActivity', { errors: [{ message: 'No activity' }] });
  server.on('GetEditActivity', { data: { getActivity: null } });
  type('activity-name-input', 'Lake');
  await press('Update');
  screen.getByText('This activity is no longer available');
  expect(screen.queryByText(/try again/)).toBeNull();
});

test('a note waits for the activity, and is sent without the other texts', async () => {
  let answer!: () => void;
  const getActivity = { __typename: 'Activity', id: 'a', name: 'Loop', description: 'Windy', privateNote: null };
  server.on('GetEditActivity', () => new Promise((resolve) => (answer = () => resolve({ data: { getActivity } }))));
  await renderScreen(ROUTE_ACTIVITY_NOTE_MODAL, ActivityNoteModal, { params: { activityId: 'a' } });
  type('activity-note-input', 'sore knee ');
  await press('Save');
  expect(server.sent('UpdateActivity')).toEqual([]);

  answer();
  await settle();
  await press('Save');
  expect(server.sent('UpdateActivity')).toEqual([{ input: { id: 'a', privateNote: 'Sore knee' } }]);
  expect(openRoutes()).toEqual([]);
});
