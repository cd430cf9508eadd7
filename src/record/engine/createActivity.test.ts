import { simulatedDevice } from '@/platform/simulator';
import { generateWorkoutMetaData } from '@/running/recording/metadata';

import { createBaseActivityData } from './createActivity';

const { clock } = simulatedDevice;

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
