import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { createRef } from 'react';

import type { ServerAnswer } from '@/api/testing/server';
import { simulatedDevice } from '@/platform/simulator';
import { press, renderInApp, server, settle, toast } from '@/testing';

import type { ScheduledWorkout } from './scheduledWorkout';
import { WorkoutScheduleBottomSheetModal } from './WorkoutScheduleBottomSheetModal';

const FAILURE = 'Something went wrong, please try again';
const RUN: ScheduledWorkout = { id: 'run', runTitle: 'Easy', runType: 'EASY_RUN', duration: [2400, 2700] };

async function open(changes: Partial<ScheduledWorkout> = {}) {
  const ref = createRef<BottomSheetModal>();
  const sheet = (workout?: ScheduledWorkout) => (
    <WorkoutScheduleBottomSheetModal timeScheduleRef={ref} workout={workout} />
  );
  const { rerender } = await renderInApp(sheet());
  simulatedDevice.clock.set(Number(new Date(2026, 2, 5, 9, 56)));
  async function show(workout: Partial<ScheduledWorkout>) {
    await rerender(sheet({ ...RUN, ...workout }));
    act(() => ref.current?.present());
    await settle();
  }
  await show(changes);
  return show;
}

const isOpen = () => !!screen.queryByTestId('schedule-picker-bottom-sheet');
const closing = () => waitFor(() => expect(isOpen()).toBe(false));
const times = () => ['start', 'end'].map((end) => screen.getByTestId(`${end}-time-button`).textContent);
const sentTimes = () => server.sent('UpdateWorkoutScheduledTime').map(({ input }) => input);
const flipSwitch = () => press(screen.getByTestId('add-time-switch'));

test.each([
  [{}, ['10:00 AM', '10:45 AM'], '10:00'],
  [{ duration: [] }, ['10:00 AM', '10:30 AM'], '10:00'],
  [{ duration: [2750] }, ['10:00 AM', '10:50 AM'], '10:00'],
  [{ scheduled24HourTime: '07:03' }, ['7:05 AM', '7:50 AM'], '07:05'],
  [{ scheduled24HourTime: '23:30' }, ['11:30 PM', '12:15 AM'], '23:30'],
])('%j shows %j and saves its start', async (workout, shown, scheduledTime) => {
  await open(workout);
  expect(times()).toEqual(shown);
  await press('Save');
  expect(sentTimes()).toEqual([{ id: 'run', scheduledTime, applyAsDefault: false, action: 'ADD' }]);
  await closing();
});

test('the start follows an edited end, and another workout starts afresh', async () => {
  const show = await open({ scheduled24HourTime: '06:15' });
  await press(screen.getByTestId('end-time-button'));
  fireEvent.change(screen.getByLabelText('Hours'), { target: { value: '8' } });
  await press(screen.getByRole('checkbox', { name: 'Set As Default Time' }));
  await press('Save');
  expect(sentTimes()).toMatchObject([{ scheduledTime: '07:15', applyAsDefault: true }]);

  await closing();
  await show({ id: 'other', scheduled24HourTime: '18:00' });
  expect(times()).toEqual(['6:00 PM', '6:45 PM']);
});

test('the switch sends nothing without a stored time, removes a plain one, and asks about a default', async () => {
  const show = await open();
  await flipSwitch();
  await press('Save');
  expect(sentTimes()).toEqual([]);

  await closing();
  await show({ id: 'plain', scheduled24HourTime: '07:00' });
  await flipSwitch();
  await closing();
  await show({ id: 'usual', scheduled24HourTime: '07:00', scheduledTimeIsDefault: true });
  await flipSwitch();
  expect(screen.getByTestId('add-time-switch').getAttribute('aria-checked')).toBe('true');
  await press('Remove for all workouts');
  expect(sentTimes()).toEqual([
    { id: 'plain', applyAsDefault: false, action: 'REMOVE' },
    { id: 'usual', applyAsDefault: true, action: 'REMOVE' },
  ]);
});

test('a failed save stays open and says why', async () => {
  await open();
  server.on('UpdateWorkoutScheduledTime', { status: 500 });
  await press('Save');
  screen.getByText(FAILURE);
  act(() => simulatedDevice.network.set({ state: 'offline' }));
  screen.getByText('Check your internet connection and try again');
  expect(isOpen()).toBe(true);
});

test('“Save” takes a removal up again that has failed', async () => {
  await open({ scheduled24HourTime: '07:00' });
  server.on('UpdateWorkoutScheduledTime', { status: 500 });
  await flipSwitch();
  screen.getByText(FAILURE);
  await press('Save');
  expect(sentTimes()).toMatchObject([{ action: 'REMOVE' }, { action: 'REMOVE' }]);
  expect(isOpen()).toBe(true);
});

test.each([
  [{}, undefined],
  [{ status: 500 }, FAILURE],
])('an answer %j that finds the sheet on another workout leaves it alone', async (late, message) => {
  let answer!: (answer: ServerAnswer | undefined) => void;
  server.on('UpdateWorkoutScheduledTime', () => new Promise((resolve) => (answer = resolve)));
  const show = await open();
  await press('Save');
  await press('Cancel');
  await closing();
  await show({ id: 'other', scheduled24HourTime: '18:00' });
  screen.getByRole('button', { name: 'Save' });

  answer('status' in late ? late : undefined);
  await settle();
  expect(toast()).toBe(message);
  // A sheet that is told to close would be on its way out.
  await settle();
  expect(times()).toEqual(['6:00 PM', '6:45 PM']);
});

test.each([
  ['Skip workout', 'UpdateWorkout', { updateWorkoutV2: { __typename: 'UpdateWorkoutLocked', message: 'No' } }, false],
  ['Delete workout', 'DeleteInstantWorkout', { deleteInstantWorkout: false }, false],
  ['Delete workout', 'DeleteInstantWorkout', { deleteInstantWorkout: true }, true],
])('%s answered by %s %j', async (button, operation, data, isDone) => {
  await open({ isInstant: button === 'Delete workout' });
  server.on(operation, { data });
  // It has no bearing on a deletion that was made.
  server.on('GetWeekDetail', { status: 500 });
  await press(button);
  expect(toast()).toBe(isDone ? undefined : FAILURE);
  await waitFor(() => expect(isOpen()).toBe(!isDone));
});
