import { calculateActualWeeklyDistanceComplete, calculatedCompletedPlanDistance } from './distances';

test('distances count what was run: as recorded, else as planned', () => {
  const recorded = {
    runTitle: 'Easy',
    completed: true,
    distance: 10,
    linkedActivitiesV2: [{ summary: { distance: 9876 } }],
  };
  const ticked = { runTitle: 'Long', completed: true, distance: 20, linkedActivitiesV2: [] };
  const planned = { runTitle: 'Tempo', completed: false, distance: 8 };
  const days = [recorded, ticked, planned, { strengthTitle: 'Legs', completed: true }];
  expect(calculateActualWeeklyDistanceComplete(days, 'KILOMETERS')).toBeCloseTo(29.9);
  expect(calculateActualWeeklyDistanceComplete(days, 'MILES')).toBeCloseTo(26.1);
  expect(calculateActualWeeklyDistanceComplete(days)).toBe(30);
  expect(calculateActualWeeklyDistanceComplete([{ ...ticked, distance: 1e9 }])).toBe(99999);
  expect(calculatedCompletedPlanDistance([{ totalDistance: 38, days }, { totalDistance: null }])).toEqual({
    total: 38,
    completed: 30,
  });
});
