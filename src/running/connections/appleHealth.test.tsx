import { act } from '@testing-library/react';

import { simulatedDevice } from '@/platform/simulator';
import { createBaseActivityData } from '@/record/engine/createActivity';
import type { RecordedActivity, Waypoint } from '@/running/recording/model';
import { calls, renderHookInApp } from '@/testing';

import { uploadActivityToAppleHealth } from './appleHealthExport';
import { useAppleHealthPermissions } from './appleHealthPermissions';

const START = 1_700_000_000_000;

function runWith(summary: object, fields: Partial<RecordedActivity> = {}): RecordedActivity {
  const base = createBaseActivityData({ activityType: 'RUN', workoutMetadata: null });
  const times = { startTimestamp: START, movingTime: 1_500_000, totalTime: 1_600_000, distance: 5000 };
  return { ...base, summary: { ...base.summary, ...times, ...summary }, ...fields };
}

const waypoints = [
  { timestamp: START, latitude: 51.5, longitude: -0.1, speed: 3 },
  { timestamp: START + 1000, latitude: 0, longitude: 0 },
] as Waypoint[];

describe('exporting a run', () => {
  beforeEach(() => simulatedDevice.healthStore.set({ asked: ['write workout'] }));

  test('it lasts through its pauses, and its route has the points with a position', async () => {
    const id = await uploadActivityToAppleHealth(runWith({}, { waypoints }));
    const workout = { type: 'running', start: START, end: START + 1_600_000, distance: 5000 };
    expect(calls('healthStore', 'saveWorkout')).toEqual([[{ ...workout, metadata: { HKIndoorWorkout: 0 } }]]);
    const unknown = { altitude: -1, course: -1, horizontalAccuracy: -1, verticalAccuracy: -1 };
    expect(calls('healthStore', 'saveRoute')).toEqual([[id, [{ ...waypoints[0], ...unknown }]]]);
  });

  test('a treadmill run is marked as indoors, and has no route', async () => {
    await uploadActivityToAppleHealth(runWith({}, { type: 'INDOOR_RUN', waypoints: waypoints.slice(1) }));
    expect(calls('healthStore', 'saveWorkout')).toMatchObject([[{ metadata: { HKIndoorWorkout: 1 } }]]);
    expect(calls('healthStore', 'saveRoute')).toEqual([]);
  });

  test('saved again, it is written only if that failed before', async () => {
    const run = runWith({});
    simulatedDevice.healthStore.set({ allowsWriting: false });
    await uploadActivityToAppleHealth(run);
    simulatedDevice.healthStore.set({ allowsWriting: true });
    expect(await uploadActivityToAppleHealth(run)).not.toBeNull();
    expect(await uploadActivityToAppleHealth(run)).toBeNull();
    expect(await uploadActivityToAppleHealth(runWith({}))).not.toBeNull();
  });

  test.each<[string, object, () => void]>([
    ['no distance', { distance: 0 }, () => {}],
    ['no moving time', { movingTime: 0 }, () => {}],
    ['a refusal', {}, () => simulatedDevice.healthStore.set({ allowsWriting: false })],
    ['a failing route', {}, () => simulatedDevice.fail('healthStore.saveRoute', 'Full')],
  ])('%s gives no id, and no error', async (_, summary, arrange) => {
    arrange();
    expect(await uploadActivityToAppleHealth(runWith(summary, { waypoints }))).toBeNull();
  });
});

test.each([
  [false, 2],
  [true, 4],
])('with the gate %s the runner is asked to share %i kinds of data', async (apple_health_permissions, count) => {
  const { result } = await renderHookInApp(useAppleHealthPermissions, { flags: { apple_health_permissions } });
  expect(result.current[0]).toBe('shouldRequest');
  await act(() => result.current[1]());
  expect(result.current[0]).toBe('unnecessary');
  expect(calls('healthStore', 'ask')).toMatchObject([[{ write: { length: count } }]]);
});
