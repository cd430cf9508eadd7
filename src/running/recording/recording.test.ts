import { simulatedDevice } from '@/platform/simulator';
import { calls } from '@/testing';

import type { FlattenedStep } from '../workout/steps';
import { createBaseActivityData } from './createActivity';
import { generateWorkoutMetaData } from './metadata';
import { requestLocationPermissions } from './permissions';
import { checkIsOldAndroidDevice, isBatteryOptimizationOn, openBatteryOptimizationSettings } from './phone';
import { calculateLapCompletePercentage, checkIfWorkoutHalfway } from './progress';
import { calculateAverageGpsAccuracy, calculateSummaryMetrics } from './summary';
import { uploadAppleHealthWorkout } from './upload';

const { clock, phone, power } = simulatedDevice;

describe('a new record', () => {
  const day = {
    id: 'planned',
    runTitle: 'Long Run',
    outdoor: { id: 'outdoor', description: '20 km' },
    treadmill: null,
  };
  const planned = (planLength?: number) =>
    generateWorkoutMetaData({
      order: { customPlanName: 'Berlin' },
      plan: { shortPlanName: 'Marathon', planLength },
      week: { weekIndex: 3 },
      day,
    });
  const instant = { day: { id: 'instant', runTitle: 'Tempo', isInstant: true, outdoor: { description: '5 km' } } };
  const strength = { day: { id: 'instant', strengthTitle: 'Legs', isInstant: true } };

  test.each([
    [{}, ['Monday Morning Run', '', '']],
    [{ workoutMetadata: planned(16) }, ['Long Run', 'Berlin (Week 3/16)\n\n20 km', 'planned']],
    [{ workoutMetadata: planned(), activityType: 'INDOOR_RUN' as const }, ['Long Run', 'Berlin (Week 3)', 'planned']],
    [{ instantWorkoutMetadata: instant }, ['Tempo', '5 km', 'instant']],
    [{ instantWorkoutMetadata: instant, workoutMetadata: planned() }, ['Tempo', 'Berlin (Week 3)\n\n20 km', 'instant']],
    [{ instantWorkoutMetadata: strength }, ['Monday Morning Run', '', '']],
  ])('is named and described by its workout (%#)', (given, expected) => {
    clock.set('2026-03-02T07:30:00-05:00');
    const { name, description, workoutId, tzOffset } = createBaseActivityData({ activityType: 'RUN', ...given });
    expect([name, description, workoutId]).toEqual(expected);
    expect(tzOffset).toBe(-5 * 3_600_000);
  });
});

test('a summary trusts only elevations and accuracies that were measured', () => {
  const waypoints = [
    { speed: 3, elevation: -4.5, elevationAccuracy: 5, accuracy: 4 },
    { speed: 5, elevation: -9.2, elevationAccuracy: 29, accuracy: 8 },
    { speed: 4, elevation: 900, elevationAccuracy: 30, accuracy: 0 },
    { elevation: 0, elevationAccuracy: 5 },
    { elevation: 700 },
  ];
  expect(calculateSummaryMetrics(waypoints)).toEqual({ maxSpeed: 5, maxElevation: -4, minElevation: -9 });
  expect(calculateSummaryMetrics([])).toEqual({ maxSpeed: 0, maxElevation: 0, minElevation: 0 });
  expect([calculateAverageGpsAccuracy(waypoints), calculateAverageGpsAccuracy([{ accuracy: 0 }])]).toEqual([
    6,
    undefined,
  ]);
});

describe('progress', () => {
  const time: FlattenedStep = { id: 't', durationType: 'TIME', durationValue: 60 };
  const way: FlattenedStep = { id: 'w', durationType: 'DISTANCE', durationValue: 0.4, durationValueType: 'KILOMETER' };

  test.each([
    [time, 90_000, 150],
    [time, 0, 0],
    [way, 90_000, 25],
    [{ id: 'o', durationType: 'OPEN' } as const, 0, 100],
    [undefined, 90_000, 0],
  ])('through the step %o after %d ms is %d', (step, ms, percentage) => {
    const progress = { step, elapsedMovingTime: ms, lapMovingTime: ms, lapDistance: 100 };
    expect(calculateLapCompletePercentage(progress)).toBe(percentage);
  });

  test.each([
    [way, 200, 400, 800, true],
    [way, 199, 400, 800, false],
    [time, 30_000, 400, 800, false],
    [time, 0, 0, 0, false],
  ])('is halfway by distance alone (%#)', (currentStep, lapDistance, done, ahead, isHalfway) => {
    const distances = { previousLapsCountableDistance: done, remainingCountableStepsDistance: ahead };
    expect(checkIfWorkoutHalfway({ currentStep, flatSteps: [way, time], lapDistance, ...distances })).toBe(isHalfway);
  });
});

test('an Android runner who has seen the battery settings isn’t warned again for an hour', async () => {
  phone.set({ platform: 'android', apiLevel: 28 });
  power.set({ isExemptFromSaving: false });
  expect([checkIsOldAndroidDevice(), await isBatteryOptimizationOn()]).toEqual([true, true]);
  openBatteryOptimizationSettings();
  expect([calls('permissions', 'openSettings').length, await isBatteryOptimizationOn()]).toEqual([1, false]);
  clock.advance(3_600_001);
  expect(await isBatteryOptimizationOn()).toBe(true);
});

test.each([
  ['rough', true],
  ['exact', false],
] as const)('a runner who allows a rough position has allowed the %s one: %s', async (precision, isAllowed) => {
  simulatedDevice.permissions.set({ locationInUse: 'limited' });
  simulatedDevice.asked.set({ locationInUse: false });
  expect(await requestLocationPermissions(precision)).toBe(isAllowed);
});

test.each([413, 504])('a health workout isn’t delivered after status %i', async (status) => {
  globalThis.fetch = async () => ({ status, text: async () => '' }) as Response;
  const upload = uploadAppleHealthWorkout({ workout: { id: 'watch' }, getAuthToken: async () => 'token' });
  await expect(upload).rejects.toThrow(`Failed to upload apple health workout, ${status}`);
});
