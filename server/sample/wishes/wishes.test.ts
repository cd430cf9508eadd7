import assert from 'node:assert/strict';
import { test } from 'node:test';

import { startTestServer } from '../../testing/index.ts';

const { newWorld, ask } = await startTestServer();
/** A Wednesday. */
const now = '2027-03-10T09:00:00Z';

test('a plan follows its answers and is ready at once, however slowly or badly the world builds others', async () => {
  const world = await newWorld({
    now,
    config: { planSeconds: 3600, plansFail: true },
    accounts: {
      zoe: { plan: { km: 42.2, weeks: 26, weeksAgo: 4, days: ['TUESDAY', 'THURSDAY', 'SATURDAY'], strength: {} } },
      miles: { plan: { planId: 'HILLY_HALF' }, activeWeek: 'finished' },
      ana: { plan: null },
    },
  });
  const orderOf = async (name: string) => (await ask(world, name, 'GetPlanOverview')).getActiveOrderV2;

  const { status, plan, planV2, longRun, startDate, sessionsPerWeek } = await orderOf('zoe');
  assert.deepEqual(
    [status, plan.weeks.length, plan.activeWeekIndex, planV2.raceDistance, longRun, startDate, sessionsPerWeek],
    ['COMPLETE', 26, 4, 42.2, 'SATURDAY', '2027-02-08', 1],
  );
  const miles = await orderOf('miles');
  assert.deepEqual([miles.planId, miles.terrain, miles.plan.completed], ['HILLY_HALF', 'Hilly', true]);
  assert.equal(await orderOf('ana'), null);
});

test('each limit refuses its own edit and no other', async () => {
  const edits = {
    runningAbility: { runningAbility: 'ADVANCED' },
    schedule: { runningAbility: 'INTERMEDIATE', longRun: 'SATURDAY' },
    raceTime: { estimatedRaceTime: '24:00', estimatedRaceTimeType: 'FIVE_K' },
  };
  for (const limit of Object.keys(edits)) {
    const world = await newWorld({ now, accounts: { away: { limits: { [limit]: true, plansCreated: true } } } });
    const { userProfile, getActiveOrderV2 } = await ask(world, 'away', 'GetPlanOverview');
    assert.deepEqual([userProfile.limits.plansCreated, userProfile.limits.workoutsCompleted], [true, false]);
    for (const [edit, input] of Object.entries(edits).reverse()) {
      assert.equal(getActiveOrderV2.updateLimits[edit], edit === limit);
      const { updateParameters } = await ask(world, 'away', 'UpdateParameters', { input });
      assert.equal(updateParameters.__typename, edit === limit ? 'UpdateOrderEditLimit' : 'Order', `${limit} ${edit}`);
    }
  }
});

test('connections and activities show as if the runner had made them', async () => {
  const world = await newWorld({
    now,
    accounts: {
      ana: { connections: { garmin: false, calendar: true } },
      zoe: {
        plan: {},
        activities: [
          { km: 10, minutes: 50, week: 1, recordType: 'COROS' },
          { type: 'PILATES', daysAgo: 3, name: 'Core' },
        ],
      },
    },
  });
  const { garminToken, stravaToken, iCalendarUrl } = (await ask(world, 'ana', 'GetConnecetdAppsInfo')).userProfile;
  assert.deepEqual([garminToken, Boolean(stravaToken)], [null, true]);
  assert.equal((await fetch(iCalendarUrl)).status, 200);

  const [run, pilates] = (await ask(world, 'zoe', 'GetAllActivitiesByDate')).getAllActivitiesByDate.activities;
  assert.deepEqual([pilates.type, pilates.name], ['PILATES', 'Core']);
  const { summary, kmSplits, recordType, plannedWorkoutMetadataV2 } = (
    await ask(world, 'zoe', 'GetFullActivity', { id: run.id })
  ).getActivity;
  assert.deepEqual(
    [summary.distance, summary.totalTime, kmSplits.length, recordType, plannedWorkoutMetadataV2.weekIndex],
    [10_000, 3_000_000, 10, 'COROS', 1],
  );
});

test('what is unknown or impossible is refused by name', async () => {
  const refused: [wishes: object, reason: RegExp][] = [
    [{ acounts: {} }, /"acounts"/],
    [{ now: 'soon' }, /now/],
    [{ config: { planSeconds: '4' } }, /config\.planSeconds/],
    [{ accounts: { ana: { week: 3 } } }, /ana.*"week"/],
    [{ accounts: { ana: { profile: { unit: 'MILES' } } } }, /profile.*"unit"/],
    [{ accounts: { ana: { connections: { polar: true } } } }, /connections.*polar/],
    [{ accounts: { ana: { like: 'miles' } } }, /ana\.like/],
    [{ accounts: { ana: { activeWeek: 13 } } }, /ana\.activeWeek: The plan has no week 13/],
    [{ accounts: { zoe: { like: 'nobody' } } }, /zoe\.like/],
    [{ accounts: { zoe: { limits: { schedule: true } } } }, /zoe\.limits: The runner has no plan/],
    [{ accounts: { zoe: { plan: { planId: 'NONE' } } } }, /No plan "NONE"/],
  ];
  for (const [wishes, reason] of refused) await assert.rejects(newWorld({ now, ...wishes }), reason);
});
