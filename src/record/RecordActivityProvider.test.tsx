import { act, screen } from '@testing-library/react';
import { useLayoutEffect } from 'react';

import { simulatedDevice } from '@/platform/simulator';
import { storage } from '@/platform/storage';
import { RecordOption } from '@/running/recording/model';
import { openRecorder } from '@/running/recording/openRecorder';
import { AuthRef } from '@/services/authRef';
import { navigationRef } from '@/services/navigation';
import {
  ROUTE_RECORD_HOME,
  ROUTE_RECORD_PERMISSIONS,
  ROUTE_RECORD_STACK,
  ROUTE_TRAIN_PLAN_OVERVIEW,
} from '@/services/routes';
import { getWorkoutsFromMkkvStorage } from '@/services/store';
import { openRoutes, pass, press, renderHookInApp, renderScreen, settle } from '@/testing';
import { AppHeaderStatus } from '@/ui/AppHeaderStatus';

import { usePendingActivitySelector } from './PendingActivityProvider';
import { useRecordActivitySelector } from './RecordActivityProvider';

const useRecorder = () => ({
  recorder: useRecordActivitySelector((value) => value),
  pending: usePendingActivitySelector((value) => value.pendingActivity),
});

async function startRun() {
  const { result } = await renderHookInApp(useRecorder, {
    as: 'ana',
    world: { accounts: { ana: { profile: { autoPause: true } } } },
  });
  simulatedDevice.clock.stop();
  simulatedDevice.location.set({ pace: 300 });
  await act(async () => {
    await result.current.recorder.setupWorkout({ plannedWorkoutMetadata: null });
    await result.current.recorder.start();
  });
  await pass(60_000, 20_000);
  return result;
}

test('a run follows the runner’s settings and reaches the backend', async () => {
  const result = await startRun();
  expect(result.current.recorder.distance).toBeCloseTo(200, -1.5);
  expect(result.current.recorder.coordinates.length).toBeGreaterThan(20);
  simulatedDevice.location.stand();
  await pass(15_000, 5000);
  expect(result.current.recorder.isAutoPaused).toBe(true);

  const { id } = result.current.recorder.activity!;
  await act(() => result.current.recorder.stop());
  await act(() => result.current.recorder.save(false, 'ana'));
  expect(result.current.pending).toEqual({ status: 'success', activityId: id, workoutId: '' });
  expect(result.current.recorder.activityStatus).toBe('inactive');
});

test('ticks and fixes don’t redraw who reads something else', async () => {
  const drawn = jest.fn();
  const { result } = await renderHookInApp(() => {
    useLayoutEffect(drawn);
    return useRecordActivitySelector(({ setupWorkout, start, activity, laps, flatSteps }) => ({
      setupWorkout,
      start,
      activity,
      laps,
      flatSteps,
    }));
  });
  simulatedDevice.location.set({ pace: 300 });
  await act(() => result.current.setupWorkout({}));
  await act(() => result.current.start());
  drawn.mockClear();
  await pass(10_000, 1000);
  expect(drawn).not.toHaveBeenCalled();
});

test('a sign-out ends the run, which waits for its runner alone', async () => {
  const result = await startRun();
  const owner = storage.getString('USER_ID')!;
  await act(() => AuthRef.current!.signOut());
  await settle();
  expect([result.current.recorder.activity, getWorkoutsFromMkkvStorage()]).toEqual([null, []]);
  act(() => storage.set('USER_ID', owner));
  expect(getWorkoutsFromMkkvStorage()).toHaveLength(1);
});

test.each([
  ['RUN', 'granted', { screen: ROUTE_RECORD_HOME, params: {} }],
  ['INDOOR_RUN', 'blocked', { screen: ROUTE_RECORD_PERMISSIONS, params: { treadmill: true } }],
] as const)('the header leads back to a %s whose motion permission is %s', async (type, motion, params) => {
  await renderScreen(ROUTE_TRAIN_PLAN_OVERVIEW, ({ navigation }) => <AppHeaderStatus navigation={navigation} />);
  simulatedDevice.permissions.set({ motion });
  storage.set('RECORD_ACTIVITY', JSON.stringify({ id: 'run', type }));
  act(() => storage.set('RECORD_ACTIVITY_STATUS', 'countdown'));
  expect(screen.queryByRole('button', { name: 'In Progress' })).toBeNull();

  act(() => storage.set('RECORD_ACTIVITY_STATUS', 'finished'));
  await press('In Progress');
  expect(openRoutes().at(-1)).toMatchObject({ name: ROUTE_RECORD_STACK, params });

  // So does the start of a free run of the other kind.
  act(() => navigationRef.goBack());
  await act(() => openRecorder(navigationRef, type === 'RUN' ? RecordOption.INDOOR : RecordOption.OUTDOOR));
  expect(openRoutes().at(-1)).toMatchObject({ name: ROUTE_RECORD_STACK, params });
});
