import type { StepV2 } from '@/api';
import { clock } from '@/platform/clock';

import { newManualActivity, startOfActivity } from '../activity/manualForm';
import { createDefaultsFromWorkout } from './manualDefaults';

beforeEach(() => jest.spyOn(clock, 'now').mockReturnValue(new Date(2026, 2, 4, 0, 20).getTime()));
afterEach(() => jest.restoreAllMocks());

describe('from a workout', () => {
  const step = (fields: object) => ({ id: 'step', intensity: 'ACTIVE', ...fields }) as StepV2;
  const paces = { average: { mps: 3 } };
  const kilometre = step({ durationType: 'DISTANCE', durationValue: 1, durationValueType: 'KILOMETER', paces });
  const unpaced = step({ durationType: 'TIME', durationValue: 90 });
  const fromRun = (outdoor: StepV2[], treadmill = outdoor) =>
    createDefaultsFromWorkout({
      activityType: 'RUN',
      uom: 'MILES',
      day: {
        ...{ __typename: 'Day', id: 'day', runTitle: 'Tempo', distance: 1.5, duration: [1800] },
        ...{ outdoor: { stepsV2: outdoor }, treadmill: { stepsV2: treadmill } },
      },
    });

  test('steps become laps, at the treadmill’s speed where they have no pace', () => {
    expect(fromRun([kilometre, unpaced, kilometre], [kilometre, step({ treadSpeedMPS: 2 })])).toMatchObject({
      laps: [
        { distance: 1000, totalTime: 333, averageSpeed: 3 },
        { distance: 180, totalTime: 90, averageSpeed: 2 },
      ],
      distance: 1180,
      duration: 423,
    });
  });

  test.each([
    ['a single lap is', [kilometre, unpaced]],
    ['laps without a length are', [kilometre, step({ durationType: 'OPEN', paces }), kilometre]],
  ])('%s dropped for the day’s own totals', (_, steps) => {
    const form = newManualActivity(fromRun(steps));
    expect(form).toMatchObject({ laps: [], distance: 2414, duration: 1800, name: 'Tempo', workoutId: 'day' });
    expect(startOfActivity(form)).toEqual(new Date(2026, 2, 3, 23, 50));
  });

  test('a session without a duration leaves the form’s own', () => {
    const day = { id: 'day', mobilityTitle: 'Hips', mobilityDescription: 'Slowly', duration: [] };
    expect(createDefaultsFromWorkout({ day, uom: 'KILOMETERS', activityType: 'MOBILITY' })).toEqual({
      activityType: 'MOBILITY',
      name: 'Hips',
      description: 'Slowly',
      workoutId: 'day',
    });
  });
});
