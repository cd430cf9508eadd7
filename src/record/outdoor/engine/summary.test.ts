import { calculateAverageGpsAccuracy, calculateSummaryMetrics } from './summary';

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
