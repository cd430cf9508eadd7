/*
 * Checks what the server takes a runner's form to be, read from treadmill speeds, estimated race
 * times and records. The first test sets told times against recorded runs and against limits. The
 * second plays back races as waypoints and compares the estimate from before the upload with the
 * one after it. The third looks at plans with a break in them. All worlds have a fixed date.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { startTestServer } from '../testing/index.ts';

const { newWorld, ask, post } = await startTestServer();

interface Step {
  treadSpeedMPS: number | null;
  steps?: Step[];
}

/**
 * Goes down into nested steps and gives km/h: 3.5 m/s are 12.6. A null speed counts as 0 in the
 * product, and the leading 0 keeps an empty list from giving minus infinity.
 */
const fastest = (steps: Step[]): number =>
  Math.max(0, ...steps.flatMap(({ treadSpeedMPS, steps: inner = [] }) => [3.6 * treadSpeedMPS!, fastest(inner)]));

test('no treadmill is told to go faster than its runner can, whatever time was mistyped', async () => {
  const runs = (minutes: number) => Array.from({ length: 6 }, (_, i) => ({ daysAgo: i + 1, km: 5, minutes }));
  const slip = { raceTime: '0:51', raceTimeType: '10km' } as const;
  const world = await newWorld({
    now: '2027-03-10T09:00:00Z',
    accounts: {
      usual: { plan: { raceTime: '25:00' } },
      good: { plan: { raceTime: '15:00' }, activities: runs(27) },
      slip: { plan: slip },
      // 41 minutes were meant.
      wrong: { plan: { raceTime: '14:00' }, activities: runs(45) },
      walker: { plan: { raceTime: '1:00:00' } },
      stranger: {},
      jogger: { activities: runs(26) },
      finished: { plan: { raceTime: '16:00', weeks: 8, weeksAgo: 20 }, activeWeek: 'finished' },
    },
  });

  // Bounds in km/h. good and wrong tell nearly the same time, but their runs differ: six times 5
  // km in 27 minutes bear it out, in 45 minutes they do not. So wrong may reach 13.4 at most,
  // though its time is the shorter.
  const planned: [account: string, least: number, most: number][] = [
    ['usual', 12, 13],
    ['good', 20, 21],
    ['slip', 9, 11],
    ['wrong', 9, 13.4],
  ];
  for (const [account, least, most] of planned) {
    const { weeks } = (await ask(world, account, 'GetWeekDetail')).getActiveOrderV2.plan;
    const days: { treadmill?: { stepsV2: Step[] } }[] = weeks.flatMap(({ days }: { days: object[] }) => days);
    const kmh = fastest(days.flatMap(({ treadmill }) => treadmill?.stepsV2 ?? []));
    assert.ok(kmh >= least && kmh <= most, `${account}'s plan: ${kmh} km/h`);
  }

  // The last figure is the top speed of the advice. A time that fits the runner is taken as it is:
  // 10 km in 50 minutes are 12 km/h. One that does not is held back: 5 km in 14 minutes would be
  // 21.4, which good gets, while usual gets 15 and stranger 10.
  const races: [account: string, km: number, minutes: number, kmh: number | 'refused'][] = [
    ['usual', 10, 50, 12],
    ['usual', 5, 14, 15],
    ['good', 5, 14, 21.4],
    // A minute of running between the walks.
    ['walker', 5, 75, 6.4],
    ['finished', 5, 16, 18.75],
    ['jogger', 5, 14, 15],
    ['stranger', 5, 14, 10],
    ['stranger', 5, 40, 7.5],
    // World records, and times that nobody has run.
    ['stranger', 1.609344, 3.72, 10.7],
    ['stranger', 1.609344, 3.68, 'refused'],
    ['stranger', 5, 12.6, 10],
    ['stranger', 5, 12.5, 'refused'],
    ['stranger', 10, 26.2, 9.6],
    ['stranger', 10, 25.17, 'refused'],
    ['stranger', 21.0975, 56.7, 9.2],
    ['stranger', 21.0975, 56, 'refused'],
    ['stranger', 42.195, 120, 8.8],
    ['stranger', 42.195, 118, 'refused'],
  ];
  for (const [account, km, minutes, expected] of races) {
    const benchmark = { benchmarkDistance: km, benchmarkTime: 60 * minutes };
    const input = { ...benchmark, runType: 'RACE', goalType: 'DISTANCE', goalValue: km, recommendations: 1 };
    const asked = ask(world, account, 'GetRunWorkoutRecommendations', { input });
    if (expected === 'refused') {
      await assert.rejects(asked, /not possible/, `${km} km in ${minutes} minutes`);
      continue;
    }
    const { getRunWorkoutRecommendations: list } = await asked;
    const kmh = fastest(list[0].treadmill.stepsV2);
    assert.ok(Math.abs(kmh - expected) < 0.1, `${account}, ${km} km in ${minutes} minutes: ${kmh} km/h`);
  }
});

/** Seconds and metres. */
type Leg = [seconds: number, metres: number, isPause?: boolean];

interface More {
  /** The official seconds. */
  entered?: number;
  /** It was an ordinary run, days before the race. */
  isTraining?: boolean;
}

/**
 * Cuts off fractions and reads the clock from a date counted from 1970 in UTC: 6529.9 gives
 * 01:48:49. Holds below 24 hours.
 */
const clockOf = (seconds: number) => new Date(1000 * Math.floor(seconds)).toISOString().slice(11, 19);

test('a race counts with the time over its course, however it was recorded', async () => {
  // The course is 21,097.5 m, so 6540 s for 21,130 m become 6540 × 21,097.5 / 21,130 = 6529.9 s,
  // the 01:48:49 that several cases below expect, whatever follows the finish.
  const half: Leg = [6540, 21_130];
  // Ten rounds of 60 s at 10 m/s and a stop of 30 s. That is faster than the race itself, so speed
  // alone cannot tell where the race was.
  const tram = Array.from({ length: 10 }, (): Leg[] => [
    [60, 600],
    [30, 0],
  ]).flat();
  // 'by training' stands for an estimate that the upload left alone, and undefined for no record.
  // The two are separate: 4550 m in 1310 s give an estimate, stretched to 5 km as 1439.6 s, but no
  // record, while 5 km within an even 10 km run give a record of 25:00 but no new estimate. A
  // pause counts in full: 720 + 60 + 720 s are 25:00.
  const races: [name: string, km: number, legs: Leg[], estimate: string, best: string | undefined, more?: More][] = [
    ['as it was', 5, [[1440, 5000]], '00:24:00', '00:24:00'],
    [
      'from the queue before the start',
      5,
      [
        [600, 0],
        [1460, 5070],
      ],
      '00:23:59',
      '00:23:59',
    ],
    [
      'from a queue that moved up, and measured short',
      5,
      [
        [600, 40],
        [1440, 4970],
      ],
      '00:24:08',
      '00:24:08',
    ],
    ['450 m short', 5, [[1310, 4550]], '00:23:59', undefined],
    [
      'with a rest in it',
      5,
      [
        [720, 2500],
        [60, 0, true],
        [720, 2500],
      ],
      '00:25:00',
      '00:25:00',
    ],
    ['and never stopped', 21.1, [half, [1920, 900]], '01:48:49', '01:48:49'],
    ['and on the walk home', 21.1, [half, [2400, 3000]], '01:48:49', '01:48:49'],
    ['and on the drive home', 21.1, [half, [600, 100], [1200, 20_000]], '01:48:49', '01:48:49'],
    ['and on the tram home', 21.1, [half, [600, 100], ...tram], '01:48:49', '01:48:49'],
    [
      'that was far faster than the jog there',
      5,
      [
        [840, 2000],
        [1020, 5000],
      ],
      '00:17:00',
      '00:17:00',
    ],
    [
      'with the warm-up',
      5,
      [
        [720, 2000],
        [1440, 5000],
        [800, 2000],
      ],
      '00:24:00',
      '00:24:00',
    ],
    ['as a part of a longer run', 5, [[3000, 10_000]], 'by training', '00:25:00'],
    ['short by what a phone may err', 21.1, [[6540, 21_050]], '01:49:14', '01:49:14'],
    [
      'with a jog there and home, and measured short',
      5,
      [
        [700, 1800],
        [180, 0],
        [1440, 4900],
        [120, 10],
        [600, 1500],
      ],
      '00:24:29',
      '00:24:29',
    ],
    [
      'with a jog there and home, and measured a little short',
      5,
      [
        [700, 1800],
        [180, 0],
        [1440, 4970],
        [120, 0],
        [600, 1500],
      ],
      '00:24:08',
      '00:24:08',
    ],
    [
      'before a brisk way home',
      21.1,
      [
        [5880, 21_150],
        [945, 3000],
      ],
      '01:37:45',
      '01:37:45',
    ],
    [
      'after a shuffle to the line, and measured short',
      21.1,
      [
        [150, 0],
        [120, 60],
        [6540, 20_900],
        [150, 0],
      ],
      '01:50:01',
      '01:50:01',
    ],
    ['until the battery died, and entered', 21.1, [[5000, 16_500]], '01:48:20', '01:48:20', { entered: 6500 }],
    ['measured long, and entered', 21.1, [[6540, 21_500]], '01:48:50', '01:48:50', { entered: 6530 }],
    [
      'until it was given up, and on the jog home',
      21.1,
      [
        [3960, 12_000],
        [600, 300],
        [3600, 8000],
      ],
      'by training',
      undefined,
    ],
    ['that was trained for over 13 miles', 21.1, [[7800, 20_922]], 'by training', undefined, { isTraining: true }],
    ['that was trained for', 21.1, [[7800, 21_097.5]], 'by training', '02:10:00', { isTraining: true }],
    ['until it was given up', 21.1, [[3600, 12_000]], 'by training', undefined],
  ];
  for (const [name, km, legs, estimate, best, { entered, isTraining } = {}] of races) {
    const world = await newWorld({
      now: '2027-03-14T18:00:00Z',
      config: { uploadSeconds: 0 },
      accounts: { zoe: { plan: { km, weeks: 10, weeksAgo: 9, raceTime: '25:00', raceName: 'City Run' } } },
    });
    const plan = async () => (await ask(world, 'zoe', 'GetWeekDetail')).getActiveOrderV2.plan;
    const race = (await plan()).weeks.at(-1).days.find(({ runType }: { runType?: string }) => runType === 'RACE');
    const estimateOf = async () =>
      (await plan()).weeks
        .at(-1)
        .estCurrentRaceTimesV2.find(({ key }: { key: string }) => key === (km === 5 ? 'FIVE_K' : 'HALF')).secs;
    // Read before the upload, as the value that an ignored race must leave unchanged.
    const trained = await estimateOf();

    const headers = { Authorization: `Bearer ${world.accounts.zoe!.idToken}` };
    const startTime = Date.parse(`${race.date}T09:00:00Z`) - (isTraining ? 3 * 86_400_000 : 0);
    let [timestamp, movingTime, distance] = [startTime, 0, 0];
    const waypoints = [{ timestamp, movingTime, distance }];
    for (const [seconds, metres, isPause] of legs) {
      // One waypoint every 10 s: 5000 m in 1440 s are 144 steps of 34.7 m. Seconds that are not a
      // multiple of ten are rounded up to a whole step, so 945 s last 950.
      for (let step = 0; step < seconds / 10; step++) {
        timestamp += 10_000;
        movingTime += isPause ? 0 : 10_000;
        distance += (10 * metres) / seconds;
        waypoints.push({ timestamp, movingTime, distance });
      }
    }
    const summary = { startTimestamp: startTime, totalTime: timestamp - startTime, movingTime, distance };
    const workout = { id: 'race', type: 'RUN', recordType: 'PHONE', summary, waypoints };
    const workoutId = isTraining ? '' : race.id;
    await post(`${world.address}/rodWorkoutUpload`, { workoutId, workout }, headers);
    // The official time is entered as a second activity with the same start, in milliseconds, over
    // the full distance. It has to win over the recording: 6500 s give 01:48:20.
    if (entered) {
      const input = { type: 'RUN', startTime, duration: 1000 * entered, additionalRunInfo: { distance: 1000 * km } };
      await ask(world, 'zoe', 'createManualActivity', { input });
    }
    await ask(world, 'zoe', 'UpdateWorkout', { input: { id: race.id, completed: true } });

    const secs = await estimateOf();
    assert.equal(secs === trained ? 'by training' : clockOf(secs), estimate, `the estimate of a race ${name}`);
    const { getPbs } = await ask(world, 'zoe', 'GetAllPbs');
    const found = getPbs.find(({ id }: { id: string }) => id === (km === 5 ? 'FIVEKM_race' : 'HALFMARATHON_race'));
    assert.equal(found && clockOf(found.time / 1000), best, `the record of a race ${name}`);
  }
});

test('after a break paces are slower, the longer it was, and come back by training or by what is told', async () => {
  // weeksAgo puts the runner into week 9, at index 8. An activeWeek of 9 is a plan without a
  // break; 7 means that the last run was in week 6, and so on.
  const estimates = async (activeWeek: number, told?: string) => {
    const plan = { km: 21.1, weeks: 16, weeksAgo: 8, raceTime: '25:00' };
    const world = await newWorld({
      now: '2027-03-10T09:00:00Z',
      config: { planSeconds: 0 },
      accounts: { zoe: { plan, activeWeek } },
    });
    const input = { estimatedRaceTime: told, estimatedRaceTimeType: 'FIVE_K' };
    if (told) await ask(world, 'zoe', 'UpdateParameters', { input });
    const { weeks } = (await ask(world, 'zoe', 'GetWeekDetail')).getActiveOrderV2.plan;
    type Estimates = { estCurrentRaceTimesV2: { key: string; secs: number }[] };
    return weeks.map((week: Estimates) => week.estCurrentRaceTimesV2.find(({ key }) => key === 'FIVE_K')!.secs);
  };
  const usual = await estimates(9);
  // The cases go from the shortest break to the longest, and each has to be slower than the one
  // before.
  let former = usual[8];
  for (const [activeWeek, least, most] of [
    [7, 1.015, 1.04],
    [6, 1.03, 1.06],
    [3, 1.07, 1.12],
  ] as const) {
    const eased = await estimates(activeWeek);
    const story = `${activeWeek}: ${eased.join(' ')}`;
    assert.deepEqual(eased.slice(0, activeWeek - 1), usual.slice(0, activeWeek - 1), story);
    // The last week before the break, at index 5 for an activeWeek of 7.
    const lastRun = eased[activeWeek - 2];
    assert.ok(eased[8] > former && eased[8] >= least * lastRun && eased[8] <= most * lastRun, story);
    // Training brings the time down again by the last week, though not yet to that of a runner
    // without a break.
    assert.ok(eased[15] < eased[8] && eased[15] > usual[15], story);
    former = eased[8];
  }
  // A time told after the break counts at once and in full: 25 minutes are 1500 s.
  assert.equal((await estimates(6, '25:00'))[8], 1500);
});
