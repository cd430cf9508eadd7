/*
 * Runs the outdoor recorder on a simulated phone, kills the app at awkward moments and checks what
 * the next launch brings back. Each scenario drives a rig through begin, run, kill and launch,
 * while the clock, the location and the store are the simulator's and outlive the kill. What is
 * expected follows from arithmetic: a fix a second, 4 m apart unless a speed is given. The earlier
 * tests take one situation each; the last group kills a whole workout at random writes and checks
 * the uploaded record against the way really run.
 */
import { simulatedDevice } from '@/platform/simulator';
import { storage } from '@/platform/storage';
import type { RecordedActivity } from '@/running/recording/model';
import { uploadWorkout } from '@/running/recording/upload';
import { deleteWorkoutFromMkkvStorage, getWorkoutsFromMkkvStorage } from '@/services/store';

import { drain, metres, openWarmUp, repeat, rest, sum } from '../../engine/testing/workout';
import { createRig, planned, type Rig } from './testing/rig';

const { location, speech, runStatus } = simulatedDevice;

/**
 * The common start of most tests. The fix at 0 only sets the place; 70 more at 4 m/s give 71
 * fixes, 280 m and 70 s. The 200 m end after 50 s, so the run stands 20 s and 80 m into the rest,
 * at step index 1.
 */
async function underWay() {
  const rig = createRig();
  await rig.begin([metres(200), rest(60), metres(400)]);
  rig.fixAt(0);
  await rig.run(70);
  return rig;
}

test('fixes that came while the app was dead are caught up with, silently', async () => {
  const rig = await underWay();
  rig.kill();
  await rig.run(100);
  const spoken = speech.spoken().length;
  await rig.launch();

  // 70 s before the kill and 100 s after it make 170 s and 680 m. The rest ends at 110 s, in the
  // middle of the dead time, so the catching up has to close that lap at its proper second.
  expect(rig.state).toMatchObject({ distance: expect.closeTo(680), movingTime: 170_000, currentStepIndex: 2 });
  expect(rig.state.laps.map((lap) => lap.movingTime)).toEqual([50_000, 60_000]);
  expect(rig.recorder().readRoute()).toHaveLength(171);
  expect(speech.spoken()).toHaveLength(spoken);

  await rig.pass(1);
  expect(runStatus.get().liveActivities).toHaveLength(1);
  // A second launch must not add the fixes of the dead time once more.
  await rig.relaunch();
  expect(rig.recorder().readRoute()).toHaveLength(171);
});

test.each([
  ['by itself goes on where the runner did', false, { activityStatus: 'active', movingTime: 169_000 }, 172],
  ['by hand keeps nothing of the way home', true, { activityStatus: 'paused', movingTime: 70_000 }, 72],
])('a run that was paused %s', async (_name, manual, state, fixes) => {
  const rig = await underWay();
  rig.do.pause(manual);
  rig.fixAt(rig.way);
  // The fix just before puts the pause in its place, which makes 72 fixes. After that the
  // automatic pause gains the 100 of the moving stretch, 172 in all, but only 99 s of it, while
  // the pause by hand gains nothing.
  rig.kill();
  await rig.run(30, 0);
  await rig.run(100);
  // Looked at before the launch: fixes are kept for a dead app only if the run could go on by
  // itself.
  expect(!!storage.getString('RECORD_JOURNAL')).toBe(!manual);
  await rig.launch();
  expect(rig.state).toMatchObject(state);
  expect(rig.recorder().readRoute()).toHaveLength(fixes);
});

test.each([
  ['runs on for hours: both count', false, 150],
  ['runs on from an automatic pause, or drives home in one: neither counts', true, 40],
])('whoever has no app and %s, way and time', async (_name, isPaused, minutes) => {
  const rig = await underWay();
  if (isPaused) rig.do.pause();
  rig.kill();
  simulatedDevice.clock.advance(minutes * 60_000);
  await rig.launch();
  if (isPaused) await rig.do.resume();
  const unseen = minutes * 60;
  // The phone turns up as far away as 4 m/s for the whole gap would bring it. Without a pause, 150
  // minutes add 9000 s and 36 km; from the pause, the 40 minutes and their 9.6 km have to drop
  // out, and only the last 10 s count.
  rig.fixAt(rig.way + unseen * 4);
  await rig.run(10);
  const counted = 10 + (isPaused ? 0 : unseen);
  expect(rig.state).toMatchObject({ distance: expect.closeTo(280 + counted * 4), movingTime: (70 + counted) * 1000 });
});

test('a pause stays a pause, also one that ended just before the kill', async () => {
  const rig = await underWay();
  rig.do.pause(true);
  // The second round restores a state that was itself restored, so an error that grows with each
  // launch would show.
  for (let kills = 0; kills < 2; kills++) {
    await rig.pass(60);
    await rig.relaunch();
  }
  expect(rig.state).toMatchObject({ activityStatus: 'paused', movingTime: 70_000, lapMovingTime: 20_000 });
  expect([rig.state.averageSpeed, rig.state.lapAverageSpeed]).toEqual([expect.closeTo(4), expect.closeTo(4)]);
  await rig.do.resume(true);
  // No fix has come since the resume, so the place where the run went on is still open. The 5 dead
  // seconds count as moving time, but the jump from 280 m to 2000 m adds no distance.
  rig.kill();
  await rig.pass(5);
  await rig.launch();
  rig.fixAt(2000);
  expect(rig.state).toMatchObject({ movingTime: 75_000, lapMovingTime: 25_000, distance: expect.closeTo(280) });
});

test('the card on the lock screen counts the run’s own time by itself, and stands in a pause', async () => {
  const shown = () => {
    const { countsFrom, lapCountsFrom, ...card } = runStatus.get().liveActivities[0]!;
    const now = simulatedDevice.clock.now();
    // A running card holds moments to count from, so its times come out here as milliseconds up to
    // now. A standing card has no such moment and shows fixed texts.
    return countsFrom ? [now - countsFrom, now - lapCountsFrom!] : [card.movingTime, card.lapMovingTime];
  };
  const rig = createRig();
  await rig.do.setupWorkout({ plannedWorkoutMetadata: planned([metres(200), metres(400)]) });
  await rig.do.configureLiveActivity();
  await rig.pass(10);
  expect(shown()).toEqual(['0:00', '0:00']);
  await rig.do.start();
  rig.fixAt(0);
  await rig.run(70);
  expect(shown()).toEqual([70_000, 20_000]);
  rig.do.pause(true);
  await rig.pass(30);
  expect(shown()).toEqual(['1:10', '0:20']);
  await rig.do.resume(true);
  await rig.run(10);
  await rig.relaunch();
  await rig.pass(5);
  // 70 s, 10 s and 5 s, without the 30 s of the pause. The lap began at 50 s, hence 35 s. The last
  // 5 s pass without a fix, so the card must have the right starting moment after the relaunch.
  expect(shown()).toEqual([85_000, 35_000]);
});

test('the card’s distance follows a run in front, is right as the phone is locked, and goes on without the record screen', async () => {
  const shown = () => runStatus.get().liveActivities[0]!.distance;
  const rig = createRig();
  await rig.do.setupWorkout({ recordUnit: 'KILOMETERS' });
  await rig.do.configureLiveActivity();
  expect(shown()).toBe('0.00km');
  await rig.do.start();
  rig.fixAt(0);
  await rig.run(65, 10);
  // At 10 m/s the run is at 650 m, so the card may trail it by some seconds while the app is in
  // front. Going to the background has to bring it up to date at once, without waiting for another
  // fix.
  expect(shown()).toBe('0.59km');
  simulatedDevice.system.set({ appState: 'background' });
  expect(shown()).toBe('0.65km');
  await rig.run(20, 10);
  expect(shown()).toBe('0.79km');
});

test('a finished run comes back as it was, with what was typed, and the night adds nothing', async () => {
  const rig = await underWay();
  await rig.finish();
  rig.do.updateActivity({ name: 'Windy', description: '' });
  // The logs are left out because the second stop() below adds to them; everything else must come
  // back equal, the typed name included.
  const { logs: _, ...before } = rig.state.activity!;
  rig.kill();
  simulatedDevice.clock.advance(8 * 3_600_000);
  await rig.launch();
  await rig.pass(2);
  await rig.do.stop();

  expect(rig.state.activity).toEqual({ ...before, logs: expect.arrayContaining([expect.stringContaining('stop()')]) });
  expect(rig.state).toMatchObject({ activityStatus: 'finished', movingTime: 70_000 });
  expect([location.isTracking(), runStatus.get().liveActivities]).toEqual([false, []]);
});

test('a run that was forgotten overnight waits as it was when the app died', async () => {
  const rig = await underWay();
  rig.kill();
  await rig.run(30);
  simulatedDevice.clock.advance(8 * 3_600_000);
  // Charged again, the phone records the way to work.
  await rig.run(60, 9);
  await rig.launch();
  await rig.pass(20);
  // A fix at running speed must not wake the run: this pause ends only by hand.
  rig.fixAt(9000, { speed: 4 });
  const state = { activityStatus: 'paused', movingTime: 100_000, distance: expect.closeTo(400), currentStepIndex: 1 };
  expect(rig.state).toMatchObject(state);
  await rig.do.resume(true);
  await rig.run(10);
  // Ten seconds count, but 36 m and not 40: the first fix after the resume only tells where the
  // run goes on.
  expect(rig.state).toMatchObject({ activityStatus: 'active', movingTime: 110_000, distance: expect.closeTo(436) });
});

test('a run without a signal goes on after a kill, however long that has lasted', async () => {
  const rig = await underWay();
  // The app is alive for these two hours, so they count as moving time: 7200 s and the 70 s
  // before. A long time without fixes must not be taken for a run that was forgotten.
  await rig.pass(2 * 3600);
  await rig.relaunch();
  expect(rig.state).toMatchObject({ activityStatus: 'active', movingTime: 7_270_000 });
});

test('a countdown begins again', async () => {
  const rig = createRig();
  await rig.begin([openWarmUp(), metres(400)]);
  await rig.run(30);
  rig.do.lap();
  // Eight seconds of the countdown are gone when the app dies, and they are not credited
  // afterwards: nine more leave the lap open, and only the tenth closes it.
  await rig.run(8);
  await rig.relaunch();
  await rig.run(9);
  expect(rig.state.laps).toEqual([]);
  await rig.run(1);
  expect(rig.state.currentStepIndex).toBe(2);
});

test.each(['startOnMotion', 'startOnTimer', 'start'] as const)(
  'after %s without a fix nothing comes back',
  async (begin) => {
    const rig = createRig();
    await rig.do.setupWorkout({});
    await rig.do[begin]();
    await rig.relaunch();
    // The status is checked in the store too, or the next launch would find a run to restore.
    expect([rig.state.activity, storage.getString('RECORD_ACTIVITY_STATUS')]).toEqual([null, 'inactive']);
    expect(location.isTracking()).toBe(false);
  },
);

test('a whole list of waypoints and the single keys restore without a checkpoint', async () => {
  const rig = await underWay();
  rig.kill();
  const blocks = ['', '_1', '_2', '_3'].map((suffix) => `RECORD_WAYPOINTS${suffix}`);
  // Has to be read before the keys are deleted. The 71 waypoints lie in four blocks, and are put
  // back below as one long list under the first key.
  const waypoints = blocks.flatMap((key) => JSON.parse(storage.getString(key)!).waypoints);
  [...blocks, 'RECORD_CHECKPOINT'].forEach(storage.delete);
  storage.set('RECORD_WAYPOINTS', JSON.stringify({ waypoints }));

  await rig.launch();
  // With no checkpoint, the step comes from its own key and the lap's figures from the stored lap
  // details and the last waypoint.
  expect(rig.state).toMatchObject({ currentStepIndex: 1, lapMovingTime: 20_000, lapDistance: expect.closeTo(80) });
  await rig.run(30);
  await rig.relaunch();
  // The new waypoints must be appended to the long list without covering or repeating any of it.
  expect((await rig.finish()).waypoints).toHaveLength(waypoints.length + 30);
});

describe('a damaged snapshot', () => {
  const KEYS = ['ACTIVITY', 'ACTIVITY_STATUS', 'CHECKPOINT', 'WAYPOINTS', 'WAYPOINTS_1', 'LAPS', 'EVENTS', 'LOGS'];

  // The pairs take away the first fallback as well. Without checkpoint and lap details, the start
  // of the lap is looked for among the waypoints; without checkpoint and activity, the first
  // waypoint gives the start time.
  test.each([...KEYS.map((key) => [key]), ['CHECKPOINT', 'ACTIVE_LAP_DETAILS'], ['CHECKPOINT', 'ACTIVITY']])(
    'restores without %s %s',
    async (...keys) => {
      const rig = await underWay();
      rig.kill();
      for (const key of keys) if (typeof key === 'string') storage.set(`RECORD_${key}`, '{"cut off');
      await rig.launch();
      // Ten more seconds and another launch show that the pieced-together run is also written back
      // in a form that can be read. Each waypoint carries the distance and time so far, so losing
      // an early block does not lower the totals.
      await rig.run(10);
      await rig.relaunch();
      expect((await rig.finish()).summary).toMatchObject({ distance: expect.closeTo(320), movingTime: 80_000 });
    },
  );

  test('loses no more than the one block that is a number', async () => {
    const rig = await underWay();
    rig.kill();
    storage.set('RECORD_WAYPOINTS_1', 7);
    await rig.launch();
    // 20 of the 71 fixes were in that block; the blocks on either side of it stay.
    expect(rig.recorder().readRoute()).toHaveLength(51);
  });

  // One value is valid JSON of the wrong shape, the other not even a string.
  test.each(['[null]', 7])('never blocks the next run (%j)', async (damaged) => {
    const rig = await underWay();
    rig.kill();
    for (const key of [...KEYS, 'WAYPOINTS_2', 'WAYPOINTS_3']) storage.set(`RECORD_${key}`, damaged);
    storage.set('RECORD_ACTIVITY_STATUS', 'active');
    await rig.launch();
    // Leftover blocks have to go as well, or they could end up behind the waypoints of the next
    // run.
    expect(storage.getString('RECORD_WAYPOINTS_3')).toBeUndefined();
    expect(await rig.do.setupWorkout({})).toBe('ready');
  });
});

test('a store that is full for a while loses nothing', async () => {
  const rig = await underWay();
  const full = jest.spyOn(storage, 'set').mockImplementation(() => {
    throw new Error('No space left');
  });
  await rig.run(50);
  full.mockRestore();
  // One fix after the space is back has to bring the 50 unwritten ones along: 71, 50 and 1 make
  // 122. This works because the snapshot moves its count of stored waypoints only after the append
  // has succeeded.
  await rig.run(1);
  await rig.relaunch();
  expect(rig.recorder().readRoute()).toHaveLength(122);
});

test.each(['while it runs', 'while the app is dead'])(
  'the run of a runner who signs out %s stays theirs',
  async (when) => {
    const rig = await underWay();
    if (when !== 'while it runs') rig.kill();
    storage.delete('USER_ID');
    await rig.pass(600);
    storage.set('USER_ID', 'ben');
    if (when !== 'while it runs') await rig.launch();

    // The ten minutes went by after the sign-out, and the next runner sees neither the run nor its
    // backup. Back under the first id, the run ends at the 70 s it had before.
    expect([rig.state.activity, getWorkoutsFromMkkvStorage(), location.isTracking()]).toEqual([null, [], false]);
    storage.set('USER_ID', 'ana');
    expect(getWorkoutsFromMkkvStorage()).toMatchObject([
      { summary: { distance: expect.closeTo(280), movingTime: 70_000 } },
    ]);
  },
);

test('a full store neither crashes an app without screens nor loses the run at a sign-out', async () => {
  const rig = await underWay();
  const { set } = storage;
  jest.spyOn(storage, 'set').mockImplementation((key, value) => {
    // The backup finds room only once the recorded waypoints are deleted, so the run has to
    // survive in memory between the two steps. The journal cannot be written either, which is why
    // the 5 s after the kill are missing from the 280 m.
    if (/JOURNAL|WORKOUTS/.test(key) && storage.getString('RECORD_WAYPOINTS')) throw new Error('No space left');
    set(key, value);
  });
  rig.kill();
  await rig.run(5);
  await rig.launch();
  storage.delete('USER_ID');
  storage.set('USER_ID', 'ana');
  expect(getWorkoutsFromMkkvStorage()).toMatchObject([{ summary: { distance: expect.closeTo(280) } }]);
});

test('a fix writes no more in the second hour than in the first minutes', async () => {
  const rig = createRig();
  await rig.begin();
  const set = jest.spyOn(storage, 'set');
  async function bytesOf(seconds: number) {
    set.mockClear();
    await rig.run(seconds, 2);
    return sum(set.mock.calls, ([, value]) => String(value).length);
  }
  const early = await bytesOf(200);
  // Only lets the run grow; what it writes is not compared. Were the whole list stored at every
  // fix, the last 200 s would cost many times the first, while the 1.2 leaves room for figures
  // with more digits.
  await bytesOf(3600);
  expect(await bytesOf(200)).toBeLessThan(early * 1.2);
});

describe('killed at random', () => {
  const WORKOUT = [openWarmUp(), repeat(4, metres(400), rest(45)), metres(300)];
  const SPEED = 4;

  function seeded(seed: number) {
    let state = seed * 7919;
    // The same seed gives the same kills, so a failing run can be repeated. Seed 1 starts at 7919
    // and first yields 382258049 / 2147483647, about 0.178. The products stay below 2^53 and are
    // therefore exact.
    return () => (state = (state * 48_271) % 2_147_483_647) / 2_147_483_647;
  }

  /** The app dies after so many more writes: none of the later ones reaches the store, and no request the server. */
  function createFuse(rig: Rig) {
    const { set, delete: remove } = storage;
    // Infinity minus one is still Infinity, so nothing is lost until a test sets a number. With 2
    // left, two writes pass and the third blows the fuse.
    const fuse = { writesLeft: Infinity, isBlown: () => fuse.writesLeft < 0, received: [] as RecordedActivity[] };
    jest.spyOn(storage, 'set').mockImplementation((key, value) => void (--fuse.writesLeft >= 0 && set(key, value)));
    jest.spyOn(storage, 'delete').mockImplementation((key) => void (--fuse.writesLeft >= 0 && remove(key)));
    rig.answer = ({ workout }) => {
      if (!fuse.isBlown()) fuse.received.push(workout);
      return 200;
    };
    return fuse;
  }

  test.each(Array.from({ length: 25 }, (_, index) => index + 1))('a workout arrives whole (seed %i)', async (seed) => {
    const random = seeded(seed);
    const rig = createRig();
    const fuse = createFuse(rig);
    await rig.begin(WORKOUT);
    await rig.run(2);
    const { id } = rig.state.activity!;
    const figures = () => ({ ...rig.state, fixes: rig.recorder().readRoute().length });
    let kills = 0;

    /** Does something, and perhaps dies in the middle of it. What comes back is the state before it or after it. */
    async function risk(chance: number, act: () => unknown, mostWrites = 8) {
      // With the default of 8, between 0 and 7 writes still get through, so the cut can fall
      // before, between or after the keys of one update.
      if (random() < chance) fuse.writesLeft = Math.floor(random() * mostWrites);
      const before = figures();
      await act();
      await drain();
      if (fuse.writesLeft === Infinity) return;

      const after = figures();
      rig.kill();
      // Must be reset before the launch, whose own writes have to reach the store.
      fuse.writesLeft = Infinity;
      kills++;
      await rig.launch();
      const essence = ({ activityStatus, distance, fixes, laps, currentStepIndex }: typeof before) =>
        JSON.stringify({ activityStatus, distance, fixes, laps, currentStepIndex });
      // Moving times are left out of the comparison, as they go on between fixes. A mixture, such
      // as a new lap with the old step index, matches neither side and fails.
      expect([essence(before), essence(after)]).toContain(essence(figures()));
    }

    // Never two fixes in a row, so that a lap is at most one fix late.
    let wasJustKilled = false;
    async function second(speed: number) {
      await rig.pass(1);
      // A lap's end changes several keys together, so kills are made likely there: in a 400 m lap
      // from 388 m on.
      const isNearLapEnd = rig.state.lapCompletePercentage >= 97 && rig.state.currentStepIndex > 1;
      const killsBefore = kills;
      await risk(wasJustKilled ? 0 : isNearLapEnd ? 0.6 : 0.03, () => rig.fixAt(rig.way + speed, { speed }));
      wasJustKilled = kills > killsBefore;
    }

    async function insist(status: string, act: () => unknown, mostWrites?: number) {
      // A kill can throw the action back to the state before it, so it is repeated until the
      // status holds.
      while (rig.state.activityStatus !== status) await risk(0.5, act, mostWrites);
    }

    const began = rig.way;
    let pausedMs = 0;
    for (let seconds = 0; rig.state.currentStepIndex < rig.state.flatSteps.length; seconds++) {
      if (seconds >= 40 && rig.state.currentStepIndex === 0) await risk(0.5, () => rig.do.lap());
      await second(SPEED);
      const dice = random();
      if (dice < 0.01) {
        await insist('paused', () => rig.do.pause(true));
        for (let waited = 0; waited < 15; waited++) await second(0);
        pausedMs += 15_000;
        await insist('active', () => rig.do.resume(true));
        // Gives the resume its place before the runner moves. Otherwise the next fix would be used
        // up for that, and its 4 m would be missing from the total.
        rig.fixAt(rig.way);
      } else if (dice < 0.02) {
        // Dead for a while, with the fixes going to the journal.
        rig.kill();
        await rig.run(Math.ceil(random() * 90), SPEED);
        await rig.launch();
      }
    }
    await second(SPEED);
    rig.fixAt(rig.way);
    await insist('finished', () => rig.do.stop());
    // Saving is given up to 89 writes before the cut, so that the app can also die late in it.
    await insist('inactive', () => rig.do.save(false, 'ana'), 90);

    // What the list of unsent runs does at the next opportunity.
    for (const backup of getWorkoutsFromMkkvStorage() as RecordedActivity[]) {
      await uploadWorkout({ activity: backup, userId: 'ana', getAuthToken: async () => 'token', track() {} });
      deleteWorkoutFromMkkvStorage(backup.id);
    }

    // A run whose answer was lost is sent again, and the server knows it by its id.
    const distinct = new Set(
      fuse.received.map((run) => JSON.stringify([run.id, run.summary, run.laps, run.waypoints])),
    );
    // However often the run was sent, all copies must be the same. More than ten kills make sure
    // that the seed has put it to the test.
    expect([distinct.size, fuse.received[0]!.id, kills > 10]).toEqual([1, id, true]);
    const { laps, summary, events, waypoints } = fuse.received.at(-1)!;
    // The starting point was taken at the second fix, so the 4 m between the first two are added.
    expect(summary.distance).toBeCloseTo(rig.way - began + SPEED);
    expect(summary.totalTime - summary.movingTime).toBe(pausedMs);
    // Each pause lasts 15 s and leaves two events, one for its start and one for its end.
    expect(events).toHaveLength(pausedMs / 7500);
    expect(sum(laps, (lap) => lap.movingTime)).toBe(summary.movingTime);
    expect(sum(laps, (lap) => lap.distance)).toBeCloseTo(summary.distance);
    // The warm-up, four times 400 m and rest, the 300 m, and the short stretch after the last
    // step.
    expect(laps).toHaveLength(11);
    for (const { lapIntensity, movingTime } of laps.slice(1, 9)) {
      // 400 m at 4 m/s take 100 s. A kill may cost the fix that would have closed the lap, so it
      // can end a little late and the next one comes out shorter.
      expect(Math.abs(movingTime - (lapIntensity === 'REST' ? 45_000 : 100_000))).toBeLessThanOrEqual(2000);
    }
    // Fixes caught up with from the journal must not end up behind later ones.
    expect(waypoints.filter((each, index) => each.timestamp < (waypoints[index - 1]?.timestamp ?? 0))).toEqual([]);
  });
});
