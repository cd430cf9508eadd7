import { act, fireEvent, screen } from '@testing-library/react';

import { GetEditActivityDocument } from '@/api';
import { simulatedDevice } from '@/platform/simulator';
import { activityEdit } from '@/running/activity/activityEdit';
import { navigationRef } from '@/services/navigation';
import { flush, keep, waiting } from '@/services/outbox';
import { keepRecord, ROUTE_ACTIVITY_EDIT, ROUTE_ACTIVITY_NOTE_MODAL, ROUTE_SIGN_UP } from '@/services/routes';
import { keepLeftWork } from '@/services/unsavedWork';
import { openRoutes, pass, press, renderScreen, server, settle, toast } from '@/testing';

import { ActivityEditScreen } from './ActivityEditScreen';
import { ActivityNoteModal } from './ActivityNoteModal';

const field = (testID: string) => screen.getByTestId<HTMLInputElement>(testID);
const type = (testID: string, value: string) => fireEvent.change(field(testID), { target: { value } });

const openEditor = (name = 'Loop') =>
  renderScreen(ROUTE_ACTIVITY_EDIT, ActivityEditScreen, {
    params: { activityId: 'a', textsKey: keepRecord({ name, description: 'Windy', privateNote: '' }) },
  });

const getActivity = { __typename: 'Activity', id: 'a', name: 'Loop', description: 'Windy', privateNote: null };
const openNote = () => renderScreen(ROUTE_ACTIVITY_NOTE_MODAL, ActivityNoteModal, { params: { activityId: 'a' } });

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

test('after a refusal the runner’s words stay, also after a restart, until they are given up', async () => {
  const { unmount } = await openEditor();
  server.on('UpdateActivity', { errors: [{ message: 'No' }] });
  type('activity-name-input', 'Lake');
  await press('Update');
  expect([toast(), field('activity-name-input').value]).toEqual(['Error Updating Activity', 'Lake']);
  screen.getByText('Something went wrong, please try again');
  expect(waiting()).toEqual([]);

  unmount();
  await openEditor();
  expect(field('activity-name-input').value).toBe('Lake');
  await press('Update');
  act(() => navigationRef.goBack());
  await settle();
  await press('Yes');
  await openEditor();
  expect(field('activity-name-input').value).toBe('Loop');
});

test('a note that is saved without a signal shows at once, and reaches the server after a passing error, too', async () => {
  server.on('GetEditActivity', { data: { getActivity } });
  const { client } = await openNote();
  await act(async () => simulatedDevice.network.set({ state: 'offline' }));
  type('activity-note-input', 'sore knee ');
  await press('Save');
  expect([toast(), openRoutes()]).toEqual(['Kept on this phone and sent later', []]);
  const shown = client.readQuery({ query: GetEditActivityDocument, variables: { id: 'a' } });
  expect(shown?.getActivity).toEqual({ ...getActivity, privateNote: 'Sore knee' });

  server.on('UpdateActivity', { errors: [{ message: 'Execution timed out' }] });
  await act(async () => simulatedDevice.network.set({ state: 'online' }));
  await settle();
  server.on('UpdateActivity', () => undefined);
  await pass(60_000, 10_000);
  const sent = { input: { id: 'a', privateNote: 'Sore knee' } };
  expect([server.sent('UpdateActivity'), waiting()]).toEqual([[sent, sent], []]);
});

test('words for an activity that the server doesn’t know are given up after a day, and told', async () => {
  const { unmount } = await openEditor();
  server.on('UpdateActivity', { errors: [{ message: 'No activity' }] });
  server.on('GetEditActivity', { data: { getActivity: null } });
  keep(activityEdit, 'a', { id: 'a', privateNote: 'Sore knee' });
  await flush();
  expect(waiting()).toHaveLength(1);
  await pass(25 * 3_600_000);
  expect([toast(), waiting()]).toEqual([expect.stringContaining('“Sore knee”'), []]);
  // Whoever missed that finds them in the editor.
  unmount();
  await openEditor();
  expect(field('activity-notes-input').value).toBe('Sore knee');
});

test('words that were left when the session ended wait in the editor, and are sent by “Update” only', async () => {
  const { unmount } = await openEditor();
  type('activity-name-input', '');
  type('activity-description-input', 'calm ');
  await act(async () => navigationRef.dispatch({ type: 'PUSH', payload: { name: ROUTE_SIGN_UP } }));
  keepLeftWork();
  await flush();
  expect(server.sent('UpdateActivity')).toEqual([]);

  unmount();
  await openEditor();
  expect([field('activity-name-input').value, field('activity-description-input').value]).toEqual(['Loop', 'Calm']);
  await press('Update');
  expect(server.sent('UpdateActivity')).toEqual([{ input: { id: 'a', description: 'Calm' } }]);
});

test.each([
  ['activity-notes-input', openEditor],
  ['activity-note-input', openNote],
] as const)('what stands half written in %s outlives the app, unless it was taken back', async (input, open) => {
  server.on('GetEditActivity', { data: { getActivity } });
  for (const text of ['Knee', '']) {
    const { unmount } = await open();
    type(input, text);
    unmount();
    const again = await open();
    expect(field(input).value).toBe(text);
    again.unmount();
  }
});

test('what the note’s sheet and the editor have half written is one, and gone once it is saved in either', async () => {
  server.on('GetEditActivity', { data: { getActivity } });
  const editor = await openEditor();
  type('activity-description-input', 'Calm');
  editor.unmount();
  const note = await openNote();
  type('activity-note-input', 'Kne');
  note.unmount();
  await openEditor();
  expect([field('activity-description-input').value, field('activity-notes-input').value]).toEqual(['Calm', 'Kne']);
  type('activity-notes-input', 'Knee');
  await press('Update');
  await openNote();
  expect(field('activity-note-input').value).not.toBe('Kne');
});

test('half-written words don’t cover what was written since on another device', async () => {
  server.on('GetEditActivity', { data: { getActivity } });
  const { unmount } = await openNote();
  type('activity-note-input', 'Kne');
  unmount();
  server.on('GetEditActivity', { data: { getActivity: { ...getActivity, privateNote: 'Knee hurts' } } });
  await openNote();
  expect(field('activity-note-input').value).toBe('Knee hurts');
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
  server.on('GetEditActivity', () => new Promise((resolve) => (answer = () => resolve({ data: { getActivity } }))));
  await openNote();
  type('activity-note-input', 'sore knee ');
  await press('Save');
  expect(server.sent('UpdateActivity')).toEqual([]);

  answer();
  await settle();
  await press('Save');
  expect(server.sent('UpdateActivity')).toEqual([{ input: { id: 'a', privateNote: 'Sore knee' } }]);
  expect(openRoutes()).toEqual([]);
});
