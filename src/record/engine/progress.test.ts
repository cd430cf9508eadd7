import type { FlattenedStep } from '@/running/workout/steps';

import { calculateLapCompletePercentage, checkIfWorkoutHalfway } from './progress';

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
