import { act, screen } from '@testing-library/react';
import { type ComponentProps, type ReactNode, useEffect } from 'react';

import { GetEditActivityDocument } from '@/api';
import { WorkoutsDoneHere } from '@/app/WorkoutsDoneHere';
import { simulatedDevice } from '@/platform/simulator';
import { usePendingActivitySelector } from '@/record/PendingActivityProvider';
import type { PendingActivity } from '@/running/recording/model';
import { navigationRef } from '@/services/navigation';
import {
  ROUTE_INSTANT_WORKOUT_DETAIL,
  ROUTE_RECORD_PERMISSIONS,
  ROUTE_RECORD_STACK,
  ROUTE_SUPPORT_HOME,
} from '@/services/routes';
import { MkkvStorage, RECORD_ACTIVITY, RECORD_ACTIVITY_STATUS, setPhoneWorkoutToMkkvStorage } from '@/services/store';
import { openRouteNames, openRoutes, pass, press, renderScreen, server, settle, toast } from '@/testing';

import { keptRun } from '../../../e2e/screens/activities.ts';
import { InstantWorkoutDetailScreen } from './InstantWorkoutDetailScreen';

const ERROR = 'Something went wrong, please try again';
const NOT_LOCKED = { isLocked: false, lockedType: 'NOT_LOCKED' };

async function show(lock = NOT_LOCKED, more = {}, beside?: ReactNode) {
  const workout = {
    id: 'instant_1',
    runTitle: 'Easy Run',
    runType: 'EASY_RUN',
    completed: false,
    lockedV3: lock,
    ...more,
  };
  server.on('GetFullInstantWorkout', { data: { getInstantWorkouts: [dayWith(workout)], userProfile: null } });
  const Screen = (props: ComponentProps<typeof InstantWorkoutDetailScreen>) => (
    <>
      {beside}
      <InstantWorkoutDetailScreen {...props} />
    </>
  );
  return renderScreen(ROUTE_INSTANT_WORKOUT_DETAIL, Screen, { params: { dayId: 'instant_1' } });
}

/** The server answers every field, if only with null. */
function dayWith({ lockedV3, ...given }: { lockedV3: object }) {
  const fields = `focusType day weekIndex date scheduleDate scheduled24HourTime distanceFormatted durationFormatted
    originalDay coach distance description comment workoutName isInstant skipped note garminUpdatedAt corosUpdatedAt
    suuntoUpdatedAt warmUpRoutine coolDownRoutine lockedV2 linkedActivitiesV2 outdoor treadmill`.split(/\s+/);
  const empty = Object.fromEntries(fields.map((field) => [field, null]));
  return {
    __typename: 'Day',
    ...empty,
    ...given,
    lockedV3: { __typename: 'LockedV3', unlockedInDays: 0, ...lockedV3 },
  };
}

const isDisabled = (element: Element) => element.getAttribute('aria-disabled') === 'true';

test.each([
  [NOT_LOCKED, [false, false, false]],
  [{ isLocked: false, lockedType: 'NOT_ACTIVE_WEEK' }, [true, false, false]],
  [{ isLocked: true, lockedType: 'NOT_ACTIVE_WEEK' }, [true, true, false]],
])('%j decides about the tick, linking and removing', async (lock, disabled) => {
  await show(lock);
  const options = [/link/i, /remove/i].map((name) => screen.getByRole('button', { name }));
  expect([screen.getByRole('checkbox'), ...options].map(isDisabled)).toEqual(disabled);
});

test('a playlist for race day is a link', async () => {
  const comment = 'Enjoy it, with our <a href="https://open.spotify.com/playlist/1">songs</a>.';
  const outdoor = { __typename: 'DaySpeed', id: 'outdoor', description: '', comment, stepsV2: [] };
  await show(NOT_LOCKED, { runType: 'RACE', outdoor });
  expect(screen.getByText(/Enjoy it/).textContent).toBe('"Enjoy it, with our Spotify playlist."');
  screen.getByRole('link', { name: 'Spotify playlist' });
});

test('a failed tick is taken back, and said so', async () => {
  await show();
  server.on('UpdateInstantWorkout', { errors: [{ message: 'Busy' }] });
  await press(screen.getByRole('checkbox'));
  expect([screen.getByRole('checkbox').getAttribute('aria-checked'), toast()]).toEqual(['false', ERROR]);
});

test('a run has not failed once the server lists it, though the answer to its upload was lost', async () => {
  const workoutId = 'instant_1';
  let setPending: ((pending: PendingActivity) => void) | undefined;
  function Pending() {
    const set = usePendingActivitySelector((uploads) => uploads.setPendingActivity);
    useEffect(() => void (setPending = set));
    return <WorkoutsDoneHere />;
  }
  const { client } = await show(NOT_LOCKED, {}, <Pending />);
  act(() => {
    setPhoneWorkoutToMkkvStorage({ ...keptRun('kept', 'Canal', 0), workoutId } as never);
    setPending!({ activityId: 'kept', workoutId, status: 'failure' });
  });
  screen.getByText(/^Oops/);
  const getActivity = {
    __typename: 'Activity',
    id: 'kept',
    name: 'Canal',
    description: null,
    privateNote: null,
  } as const;
  const variables = { id: 'kept' };
  act(() => void client.writeQuery({ query: GetEditActivityDocument, variables, data: { getActivity } }));
  await settle();
  expect(screen.queryByText(/^Oops/)).toBeNull();
});

test('a workout that was deleted on another device is said to be gone', async () => {
  server.on('GetFullInstantWorkout', { data: { getInstantWorkouts: [], userProfile: null } });
  await renderScreen(ROUTE_INSTANT_WORKOUT_DETAIL, InstantWorkoutDetailScreen, { params: { dayId: 'instant_1' } });
  expect(screen.getByRole('alert').textContent).toBe('This workout is no longer available');
  expect(screen.queryByRole('button', { name: 'Refresh' })).toBeNull();
});

test('a refused deletion keeps the question and the screen', async () => {
  await show();
  server.on('DeleteInstantWorkout', { data: { deleteInstantWorkout: false } });
  await press(/remove/i);
  await press('Delete');
  screen.getByText('Delete workout?');
  expect([toast(), openRoutes().length]).toEqual([ERROR, 1]);
});

test('a deletion of which only the answer was lost ends as any other', async () => {
  await show();
  server.on('DeleteInstantWorkout', () => {
    server.on('GetFullInstantWorkout', { data: { getInstantWorkouts: [], userProfile: null } });
    return Promise.reject(new TypeError('Connection lost'));
  });
  await press(/remove/i);
  await press('Delete');
  await pass(1000);
  expect([toast(), openRouteNames().includes(ROUTE_INSTANT_WORKOUT_DETAIL)]).toEqual([undefined, false]);
});

test('whoever has gone on during a deletion stays there, and finds the workout gone on the way back', async () => {
  await show();
  let answer!: (value: object) => void;
  server.on('DeleteInstantWorkout', () => new Promise((resolve) => (answer = resolve)));
  await press(/remove/i);
  await press('Delete');
  act(() => navigationRef.navigate(ROUTE_SUPPORT_HOME));
  await act(async () => answer({ data: { deleteInstantWorkout: true } }));
  await pass(1000);
  expect(openRouteNames().at(-1)).toBe(ROUTE_SUPPORT_HOME);
  act(() => navigationRef.goBack());
  await settle();
  expect(openRouteNames()).not.toContain(ROUTE_INSTANT_WORKOUT_DETAIL);
});

test('whoever turns back at the permissions leaves no GPS on behind', async () => {
  await show();
  simulatedDevice.permissions.set({ motion: 'denied' });
  await press('Start Workout');
  await press(await screen.findByTestId('outdoor-run-button'));
  await pass(1000);
  expect(openRoutes().at(-1)).toMatchObject({
    name: ROUTE_RECORD_STACK,
    params: { screen: ROUTE_RECORD_PERMISSIONS, params: { dayId: 'instant_1' } },
  });
  expect(simulatedDevice.location.isTracking()).toBe(false);
});

test('during a run, Start leads back to that run', async () => {
  await show();
  MkkvStorage.set(RECORD_ACTIVITY, JSON.stringify({ id: 'run', type: 'RUN', workoutId: '' }));
  act(() => MkkvStorage.set(RECORD_ACTIVITY_STATUS, 'paused'));
  await press('Start Workout');
  expect(openRoutes().at(-1)).toMatchObject({ name: ROUTE_RECORD_STACK, params: { params: {} } });
  expect(MkkvStorage.getString(RECORD_ACTIVITY_STATUS)).toBe('paused');
});
