/*
 * Follows plan orders through their life on a test server: created, built, changed, skipped ahead,
 * restarted, upgraded, finished and shared. Requests go out under an account's name, and the tests
 * judge mostly by what a later read of the active order shows. Building takes time on the server's
 * clock, so a test that needs the new weeks must call wait between the change and the read; one
 * that reads at once sees the state in between. Worlds are made per test with their own settings,
 * such as slow or failing builds, and steps within a test build on each other.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { addDays, asDay, mondayOf } from '../../src/services/calendarDay.ts';
import { startTestServer, type TestWorld } from '../testing/index.ts';

const { newWorld, ask, post } = await startTestServer();
/** A Wednesday. */
const now = '2027-03-10T09:00:00Z';

/**
 * Moves the server's clock instead of sleeping, so half an hour or a week costs no real time. The
 * endpoint takes milliseconds.
 */
const wait = (world: TestWorld, seconds = 10) => post(`${world.address}/dev/clock`, { advance: seconds * 1000 });
const orderOf = async (world: TestWorld, name: string) => (await ask(world, name, 'GetPlanOverview')).getActiveOrderV2;

interface Day {
  day: string;
  id: string;
  __typename: string;
  runType?: string;
  completed?: boolean;
  distance?: number;
  date?: string;
}
interface Week {
  id: string;
  weekIndex: number;
  completed: boolean;
  skipped: boolean;
  days: Day[];
  lockedV3: { lockedType: string };
}
/**
 * Days without a run type, such as strength days, drop out; the rest keep their order in the week.
 */
const runs = (week: Week) => week.days.filter(({ runType }) => runType);

/**
 * The list of days is JSON inside a string, and the numbers are strings too. The plan id ends in
 * 12, but the dates span only eleven weeks, from Monday 2027-03-15 to Sunday 2027-05-30.
 */
const request = {
  ability: 'INTERMEDIATE',
  days: '["TUESDAY","THURSDAY","SATURDAY","SUNDAY"]',
  longRun: 'SUNDAY',
  numberOfDays: '4',
  planId: 'V2_10_12',
  raceTime: '50:00',
  raceTimeType: '10km',
  raceDate: '2027-05-30',
  planStartDate: '2027-03-15',
  planDistance: '10.00',
  runningModelVersion: 'V2',
  terrain: 'Flat',
  trainingMode: 'OPTIMAL',
  baseUOM: 'KILOMETERS',
};

test('a new plan is pending, then complete; the same request makes one order', async () => {
  // A build of 60 seconds leaves room to see the order while it is pending.
  const world = await newWorld({ now, config: { planSeconds: 60 } });
  const create = async () =>
    (await ask(world, 'new', 'CreateSubOrder', { input: request })).createSubOrderV2.activeOrder;
  const id = await create();
  assert.equal(await create(), id);
  const poll = async () => (await ask(world, 'new', 'PollOrderStatus', { orderId: id })).getOrderInfo.status;
  assert.equal(await poll(), 'PENDING');
  // The order can already be read here, so readers must cope with a missing plan.
  assert.equal((await orderOf(world, 'new')).plan, null);

  await wait(world, 60);
  assert.equal(await poll(), 'COMPLETE');
  const { status, plan, planV2 } = await orderOf(world, 'new');
  assert.equal(status, 'COMPLETE');
  // The dates decide the length, not the requested plan id: the race week begins on 2027-05-24,
  // ten weeks after the start, which makes eleven weeks.
  assert.equal(plan.weeks.length, 11);
  assert.deepEqual([planV2.id, planV2.planLength, planV2.raceDistance], ['V2_10_11', 11, 10]);

  // A repeated request finds its order even after the build is done. Half an hour later it counts
  // as a new wish and makes another one.
  assert.equal(await create(), id);
  await wait(world, 1800);
  assert.notEqual(await create(), id);
});

test('a new plan that fails leaves the runner as they were', async () => {
  const world = await newWorld({ now, config: { plansFail: true } });
  for (const name of ['ana', 'new']) {
    const former = await orderOf(world, name);
    // The other race time makes this a different request, so two orders fail in a row. The runner
    // has to end up with the order from before both, not with the first of the failed ones.
    await ask(world, name, 'CreateSubOrder', { input: { ...request, raceTime: '59:00' } });
    const orderId = (await ask(world, name, 'CreateSubOrder', { input: request })).createSubOrderV2.activeOrder;
    await wait(world);
    assert.equal((await ask(world, name, 'PollOrderStatus', { orderId })).getOrderInfo.status, 'FAILED');
    // Optional on both sides, so that a runner who had no order before passes only if there is
    // none now.
    assert.equal((await orderOf(world, name))?.id, former?.id);
  }
});

test('a failed change leaves the former weeks, and the next one can succeed', async () => {
  const world = await newWorld({ now, config: { plansFail: true } });
  const change = () => ask(world, 'ana', 'UpdateParameters', { input: { runningAbility: 'ADVANCED' } });
  const { plan } = await orderOf(world, 'ana');
  await change();
  await wait(world);
  const failed = await orderOf(world, 'ana');
  // The answer goes back along with the weeks; otherwise the order would claim a level that its
  // plan was not built for.
  assert.deepEqual([failed.status, failed.runningAbility], ['FAILED', 'INTERMEDIATE']);
  assert.deepEqual(failed.plan.weeks, plan.weeks);

  // Same world and same change as before: the failed attempt must not block the next one.
  await post(`${world.address}/dev/settings`, { plansFail: false });
  await change();
  await wait(world);
  assert.deepEqual(((order) => [order.status, order.runningAbility])(await orderOf(world, 'ana')), [
    'COMPLETE',
    'ADVANCED',
  ]);
});

test('changes join one that is still being built, and show at once while the weeks stay', async () => {
  const world = await newWorld({ now });
  const { plan } = await orderOf(world, 'ana');
  // The clock stands still from here to the wait below, so the strength change arrives while this
  // one is unfinished. Both have to be in the weeks that come out.
  await ask(world, 'ana', 'UpdateParameters', { input: { runningAbility: 'ADVANCED' } });
  const strength = { input: { sessionsPerWeek: 2, daysAvailable: ['MONDAY', 'WEDNESDAY'] } };
  const { updateStrengthV2 } = await ask(world, 'ana', 'UpdateStrengthV2', strength);
  // The new answer shows at once, although the sessions themselves are not planned yet.
  assert.deepEqual([updateStrengthV2.status, updateStrengthV2.sessionsPerWeek], ['PENDING', 2]);
  await ask(world, 'ana', 'UpdateName', { input: { name: 'Anna' } });
  // A new name must not disturb the build, and the old days stay readable until it is done.
  assert.deepEqual((await orderOf(world, 'ana')).plan.weeks[5].days, plan.weeks[5].days);

  await wait(world);
  const { runningAbility, sessionsPerWeek, plan: built } = await orderOf(world, 'ana');
  const sessions = built.weeks[5].days.filter(({ __typename }: Day) => __typename === 'DayStrength');
  assert.deepEqual([runningAbility, sessionsPerWeek, sessions.length], ['ADVANCED', 2, 2]);
});

test('the weeks of an older plan follow each other, whatever becomes of its race', async () => {
  const world = await newWorld({ now });
  // The changes add up on one order: first the race moves to a Saturday, then its date to
  // 2027-05-16, then four weeks earlier still.
  for (const input of [{ raceDay: 'SATURDAY' }, { raceDate: '2027-05-16' }, { raceDate: '2027-04-18' }]) {
    await ask(world, 'classic', 'UpdateParameters', { input });
    await wait(world);
    const { weeks } = (await orderOf(world, 'classic')).plan;
    // Not all days need a date, so the first one that has a date stands for its week.
    const mondays = weeks.map(({ days }: Week) => mondayOf(asDay(days.find(({ date }) => date)!.date!)));
    // Dropping the first Monday makes i point to the week before: the second Monday is compared
    // with mondays[0] plus seven days. A gap or a doubled week fails here.
    mondays.slice(1).forEach((monday: string, i: number) => assert.equal(monday, addDays(mondays[i], 7)));
  }
});

test('an older plan that waits for a far race moves with it', async () => {
  const world = await newWorld({ now });
  await ask(world, 'new', 'CreateSubOrder', { input: { planId: 'TWELVE_WEEK_HALF', raceDate: '2027-11-07' } });
  // With a race on Sunday 2027-07-04 the race week begins on 2027-06-28, and eleven weeks earlier
  // is 2027-04-12. The second change names a weekday but no date, and the plan then starts on the
  // Monday after now. Both keep all twelve weeks.
  for (const [input, start] of [
    [{ raceDay: 'SUNDAY', raceDate: '2027-07-04' }, '2027-04-12'],
    [{ raceDay: 'SATURDAY' }, '2027-03-15'],
  ] as const) {
    await ask(world, 'new', 'UpdateParameters', { input });
    await wait(world);
    const { startDate, plan } = await orderOf(world, 'new');
    assert.deepEqual([startDate, plan.weeks.length], [start, 12]);
  }
});

test('a change keeps earlier weeks and finished workouts, and gives new workouts new ids', async () => {
  const world = await newWorld({ now });
  const before = await orderOf(world, 'ana');
  const active = before.plan.activeWeekIndex;
  const [first] = runs(before.plan.weeks[active]);
  // Finished before the change, so the rebuild of the active week has something it must not throw
  // away.
  await ask(world, 'ana', 'UpdateWorkout', { input: { id: first!.id, completed: true } });
  await ask(world, 'ana', 'UpdateParameters', {
    input: { runsPerWeek: 3, daysOfWeekRun: ['MONDAY', 'THURSDAY', 'SUNDAY'] },
  });
  await wait(world);

  const after = await orderOf(world, 'ana');
  assert.equal(after.id, before.id);
  const daysBefore = (weeks: Week[]) => weeks.slice(0, active).map(({ days }) => days);
  // Compared day by day with ids and completion included, as the past must come out of a rebuild
  // untouched.
  assert.deepEqual(daysBefore(after.plan.weeks), daysBefore(before.plan.weeks));
  const kept = runs(after.plan.weeks[active]);
  // The finished Tuesday run stays although Tuesday is no longer a running day, and it makes three
  // together with Thursday and Sunday.
  assert.equal(kept.length, 3);
  assert.ok(kept.find(({ id }) => id === first!.id)?.completed);
  // It is Wednesday: nothing new for the Monday that has gone by.
  assert.deepEqual(
    kept.map(({ day }) => day),
    ['TUESDAY', 'THURSDAY', 'SUNDAY'],
  );
  // Ids from the whole former plan, not just from the same week, so a new workout can't take over
  // the id of any old one.
  const formerIds = new Set(before.plan.weeks.flatMap(({ days }: Week) => days.map(({ id }) => id)));
  assert.ok(runs(after.plan.weeks[active + 1]).every(({ id }) => !formerIds.has(id)));
});

test('a higher level on the way raises the week by a safe step, however often it is asked for', async () => {
  const world = await newWorld({ now, accounts: { zoe: { plan: { weeksAgo: 5, km: 42.2, weeks: 18 } } } });
  const distances = async () =>
    (await orderOf(world, 'zoe')).plan.weeks.map(({ totalDistance }: { totalDistance: number }) => totalDistance);
  const before = await distances();
  // Three rebuilds in a row. If each took the week raised by the one before as its base, steps of
  // 15% would add up to 1.15 * 1.15 * 1.15, or about 52%.
  for (const input of [
    { runningAbility: 'ELITE' },
    { currentWeeklyMileage: '90.00' },
    { currentLongestRun: '28.00' },
  ]) {
    await ask(world, 'zoe', 'UpdateParameters', { input });
    await wait(world);
  }
  const after = await distances();
  // The plan began five weeks ago, so index 4 is the last week already run and index 5 the first
  // that can change. After 40 km at most 46 km may follow.
  assert.ok(after[5] <= 1.15 * before[4], `${before[4]} km, then ${after[5]} km`);
  // The limit holds only for the step: by index 14 the week must have grown by more than a fifth,
  // or the higher level would have had no effect.
  assert.ok(after[14] > 1.2 * before[14], `${before[14]} km, then ${after[14]} km`);
});

test('skipping ahead works once a week, and any toggle takes a skip back', async () => {
  // The test later moves the clock by a week, and the tokens must still be valid then.
  const world = await newWorld({ now, config: { tokenSeconds: 30 * 86_400 } });
  const { plan } = await orderOf(world, 'ana');
  const skip = async (index: number) =>
    (await ask(world, 'ana', 'SkipToWeek', { input: { weekId: plan.weeks[index].id } })).skipToWeek;

  const moved = await skip(5);
  assert.equal(moved.plan.activeWeekIndex, 5);
  // The weeks passed over are marked as skipped and don't count as completed.
  assert.deepEqual(
    moved.plan.weeks.slice(2, 5).map((week: Week) => [week.skipped, week.completed]),
    Array(3).fill([true, false]),
  );
  // The second skip in the same week comes back as a limit in the answer, not as an error.
  assert.equal((await skip(7)).__typename, 'UpdateOrderEditLimit');

  const toggled = await ask(world, 'ana', 'UpdateWeekWorkouts', {
    input: { weekId: plan.weeks[4].id, completed: true },
  });
  // The request says completed, but on a skipped week it only lifts the skip, so both flags end up
  // false.
  assert.deepEqual([toggled.updateWeekWorkoutsV2.skipped, toggled.updateWeekWorkoutsV2.completed], [false, false]);
  // Indexes 2 and 3 don't become active again; the plan returns only to the week whose skip was
  // lifted.
  assert.equal((await orderOf(world, 'ana')).plan.activeWeekIndex, 4);

  await wait(world, 7 * 86_400);
  // The very skip that was refused goes through once seven days are over.
  assert.equal((await skip(7)).plan.activeWeekIndex, 7);
});

test('limits are refusals, not errors', async () => {
  const world = await newWorld({ now });
  const { updateParameters } = await ask(world, 'limited', 'UpdateParameters', { input: { terrain: 'Hilly' } });
  assert.equal(updateParameters.__typename, 'UpdateOrderEditLimit');
  const { updateLimits, terrain, status } = await orderOf(world, 'limited');
  // The refusal leaves no trace: the terrain is the old one, and the status shows that no build
  // was started.
  assert.deepEqual([updateLimits.schedule, terrain, status], [true, 'Flat', 'COMPLETE']);
});

test('plans can be switched, renamed, restarted and upgraded', async () => {
  const world = await newWorld({ now });
  const { getAllOrders: both } = await ask(world, 'miles', 'AllOrders');
  assert.equal(both.length, 2);
  await ask(world, 'miles', 'SwitchOrder', { input: { oldOrderId: both[0].id, newOrderId: both[1].id } });
  await ask(world, 'miles', 'UpdateCustomPlanName', { input: { orderId: both[1].id, customPlanName: 'Fast' } });
  const switched = await ask(world, 'miles', 'AllOrders');
  // The name was given to the order that became active, so one read proves both the switch and the
  // new name.
  assert.deepEqual([switched.getActiveOrderV2.id, switched.getActiveOrderV2.customPlanName], [both[1].id, 'Fast']);

  await ask(world, 'ana', 'RestartCurrentPlan');
  await wait(world);
  const restarted = await orderOf(world, 'ana');
  assert.equal(restarted.plan.activeWeekIndex, 0);
  // On a Wednesday, nothing that begins with a run missed on Monday.
  assert.equal(restarted.startDate, '2027-03-10');
  const { getAllActivities } = await ask(world, 'ana', 'GetAllUnlinkedActivities', { unlinked: true, limit: 100 });
  const all = await ask(world, 'ana', 'GetAllActivities', { limit: 100 });
  // As many unlinked activities as there are activities in all: after a restart none belongs to a
  // workout any more. The equal limits keep the two counts comparable.
  assert.equal(getAllActivities.activities.length, all.getAllActivities.activities.length);

  const classic = await orderOf(world, 'classic');
  assert.equal(classic.upgradeRecommended, true);
  await ask(world, 'classic', 'UpgradeOrder', { input: { orderId: classic.id } });
  await wait(world);
  const upgraded = await orderOf(world, 'classic');
  // The upgraded plan stands at index 3 instead of beginning at its first week.
  assert.deepEqual([upgraded.planVersion, upgraded.upgradeRecommended, upgraded.plan.activeWeekIndex], [11, false, 3]);
});

test('a finished plan says what could come next', async () => {
  const world = await newWorld({ now });
  const { plan } = await orderOf(world, 'done');
  assert.equal(plan.completed, true);
  assert.equal(plan.finishingAbilityV2, 'INTERMEDIATE');
  assert.deepEqual(plan.predictedPlanTimes.map(({ key }: { key: string }) => key).slice(-2), [
    'SIXTEEN_WEEK_FULL',
    'assumptions',
  ]);

  // Taking back the last run of the last week is enough to reopen the plan, so completion follows
  // the workouts and is not final.
  const last = plan.weeks.at(-1);
  await ask(world, 'done', 'UpdateWorkout', { input: { id: runs(last).at(-1)!.id, completed: false } });
  assert.equal((await orderOf(world, 'done')).plan.completed, false);
});

test('offers that were declined or taken stay away', async () => {
  const world = await newWorld({ now });
  const offered = await orderOf(world, 'ana');
  // Negative means faster, so this runner is beating the targets.
  assert.ok(offered.adaptabilityUpdateOffer.paceShift < 0);
  assert.equal(offered.raceTimeUpdateOffer.key, 'FIVE_K');
  const faster = { estimatedRaceTime: '24:30', estimatedRaceTimeType: 'FIVE_K', updateType: 'AUTO' };
  // One offer is taken and the other declined, and the clock is not moved before the next read:
  // both must be gone at once, not only when the new weeks are built.
  await ask(world, 'ana', 'UpdateParameters', { input: faster });
  await ask(world, 'ana', 'RemoveRaceTimeOffer');
  const { adaptabilityStatus, adaptabilityUpdateOffer, raceTimeUpdateOffer } = await orderOf(world, 'ana');
  assert.deepEqual([adaptabilityStatus, adaptabilityUpdateOffer, raceTimeUpdateOffer], [null, null, null]);
});

test('a shared plan shows its answers to others, and counts those who copy it', async () => {
  const world = await newWorld({ now });
  const { id } = await orderOf(world, 'ana');
  // Asked as another runner than the owner, since that is who opens a shared link. The input holds
  // either an order id or an affiliate code.
  const share = async (input: object) =>
    (await ask(world, 'new', 'GetSharePlanDetailsV3', { input })).getSharePlanDetailsV3;
  const details = await share({ orderId: id });
  assert.deepEqual(
    [details.ownerName, details.orderDetails.longRun, details.plan.raceDistance],
    ['Ana', 'SUNDAY', 21.1],
  );
  const { affiliateCode } = (await ask(world, 'ana', 'GetPlanOverview')).userProfile;
  assert.equal((await share({ affiliateCode })).orderDetails.orderId, id);
  // Reading a shared plan gives no right over it: for anyone but the owner the order counts as not
  // found, which here is an error and not a refusal in the answer.
  await assert.rejects(ask(world, 'new', 'disableOrder', { input: { orderId: id, disable: true } }), /No plan order/);

  // The seed ties the copy to the order it came from, and that order's count goes up.
  await ask(world, 'new', 'CreateSubOrder', { input: { ...request, orderSeed: id } });
  // The copier needs a picture before the owner can see a face.
  await ask(world, 'new', 'UpdateProfilePicture', { input: { image: 'aGVsbG8=', mime: 'image/png' } });
  const faces = async () => (await orderOf(world, 'ana')).sharedOrderMetrics.sharedWithProfilePictures;
  assert.equal((await orderOf(world, 'ana')).sharedOrderMetrics.orderSharedCount, 1);
  assert.equal((await faces()).length, 1);

  const block = (name: string, whom: string) => ask(world, name, 'BlockUser', { userId: world.accounts[whom]!.id });
  await block('ana', 'new');
  // Both ways to the plan have to close, as a block that covered only one would leave the other
  // link open.
  for (const link of [{ orderId: id }, { affiliateCode }]) assert.equal(await share(link), null);
  await block('new', 'ana');
  // Blocks now stand in both directions, and the owner no longer sees the face of the runner who
  // copied the plan.
  assert.deepEqual(await faces(), []);
});
