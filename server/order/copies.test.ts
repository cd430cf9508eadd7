import assert from 'node:assert/strict';
import { test } from 'node:test';

import { startTestServer } from '../testing/index.ts';

const { newWorld, ask } = await startTestServer();

for (const [friend, own] of [
  ['classic', { runningModelVersion: 'V1', planId: 'TEN_WEEK_10K_IMPROVEMENT', raceDay: 'SUNDAY' }],
  ['ana', { runningModelVersion: 'V2', planId: 'V2_21.1_12', planDistance: '21.10' }],
] as const) {
  test(`who copies the running plan of ${friend} joins it in this week`, async () => {
    const world = await newWorld({ now: '2027-03-10T09:00:00Z', config: { planSeconds: 0 } });
    const orderOf = async (name: string) => (await ask(world, name, 'GetPlanOverview')).getActiveOrderV2;
    const theirs = await orderOf(friend);
    const dates = own.runningModelVersion === 'V2' && { planStartDate: theirs.startDate, raceDate: theirs.raceDate };
    const input = { ...own, ...dates, orderSeed: theirs.id, days: '["TUESDAY","SUNDAY"]', numberOfDays: '2' };
    await ask(world, 'new', 'CreateSubOrder', { input });

    const { startDate, plan } = await orderOf('new');
    assert.equal(startDate, theirs.startDate);
    assert.equal(plan.activeWeekIndex, theirs.plan.activeWeekIndex);
    assert.ok(plan.activeWeekIndex > 0);
  });
}
