import type { PlanOrder } from '@/running/plan/data/usePlan';

import { describePlan } from './describePlan';

const orderWith = (secs: number | null, paceShift: number | null) =>
  ({
    id: 'order',
    planId: 'TWELVE_WEEK_HALF',
    terrain: 'Flat',
    adaptabilityStatus: 'CONFIDENT_BEATING_TARGETS',
    adaptabilityUpdateOffer: paceShift === null ? null : { paceShift },
    plan: { activeWeekIndex: 0, weeks: [{ estCurrentRaceTimesV2: [{ key: 'FIVE_K', secs }] }] },
  }) as unknown as PlanOrder;

test('offers the current 5K time with the shift', () => {
  expect(describePlan(orderWith(1500, -20)).paceOffer).toEqual({
    offer: { key: 'FIVE_K', secs: 1480 },
    orderId: 'order',
    updateType: 'AUTO',
    previousTimeSecs: 1500,
    trainingStatus: 'CONFIDENT_BEATING_TARGETS',
    raceTerrain: 'Flat',
  });
});

test.each([
  ['an unknown 5K time', null, -20],
  ['a 5K time of 0', 0, 30],
  ['a shift beyond the time', 15, -20],
  ['no offer', 1500, null],
])('never sends the runner to an absurd pace: %s', (_, secs, shift) => {
  expect(describePlan(orderWith(secs, shift)).paceOffer).toBeUndefined();
});
