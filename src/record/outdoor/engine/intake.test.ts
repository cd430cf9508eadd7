import type { StepV2 } from '@/api/generated/types';
import { clock } from '@/platform/clock';
import { simulatedDevice } from '@/platform/simulator';
import { calls } from '@/testing';

import { metres, openWarmUp, repeat, rest, START, sum } from '../../engine/testing/workout';
import { createRig } from './testing/rig';

const HOUR = 3_600_000;

/** A run that has its first fix, at 0 m. */
async function running(...steps: Parameters<typeof repeat>[1][]) {
  const rig = createRig({ unitOfMeasurementV2: 'KILOMETERS' });
  await rig.begin(steps.length ? steps : undefined);
  rig.fixAt(0, { speed: 4 });
  return rig;
}

describe('fixes', () => {
  test('only accurate ones count, and the log keeps no position of the others', async () => {
    const rig = createRig();
    await rig.begin();
    await rig.pass(3);
    for (const accuracy of [30.5, 0, -1, null]) rig.fixAt(0, { accuracy });
    expect(rig.state.currentGpsAccuracy).toBe('LOW');
    rig.fixAt(0, { accuracy: 30, speed: 2.5, altitude: 12 });

    const { waypoints, logs } = await rig.finish();
    expect(waypoints).toEqual([
      expect.objectContaining({ type: 'start', timestamp: START, movingTime: 3000, distance: 0, speed: 2.5 }),
    ]);
    expect(logs.filter((line) => line.includes('poor accuracy'))).toHaveLength(4);
    expect(logs.join()).not.toMatch(/latitude|longitude/);
  });

  test('old ones are dropped, until the receiver’s clock turns out to have changed', async () => {
    const rig = createRig();
    await rig.begin();
    rig.fixAt(-5000, { time: START - HOUR });
    rig.fixAt(0);
    await rig.run(200);
    for (const second of [197, 0, 1]) rig.fixAt(second * 4, { time: START + second * 1000 });
    expect(rig.state.distance).toBeCloseTo(800);

    for (let second = 201; second <= 220; second++) {
      await rig.pass(1);
      rig.fixAt(second * 4, { time: START - HOUR + second * 1000, speed: 4 });
    }
    expect(rig.state).toMatchObject({ distance: expect.closeTo(880), currentSpeed: expect.closeTo(4) });
  });

  test('a receiver that loses itself in another town adds nothing to the way and ends no lap', async () => {
    const rig = await running(metres(1000), metres(1000));
    await rig.run(50);
    for (const way of [20_000, 20_004, 20_008]) {
      await rig.pass(1);
      rig.fixAt(way);
    }
    rig.way = 212;
    await rig.run(50);
    expect(rig.state).toMatchObject({ currentStepIndex: 0, distance: expect.closeTo(396) });
  });

  test('a batch counts as if each had come in its time', async () => {
    const rig = await running(rest(45), metres(400), rest(45));
    rig.do.setTimerInterval(0);
    await rig.pass(200);
    for (let second = 1; second <= 200; second++) rig.fixAt(second * 4, { time: START + second * 1000, speed: 4 });
    const { laps, summary } = await rig.finish();
    expect(laps.map((lap) => Math.round(lap.movingTime / 1000))).toEqual([45, 100, 45, 10]);
    expect(summary.maxSpeed).toBeCloseTo(4);
  });

  test('held up over the end of a rest, they leave the repeat after it whole', async () => {
    const rig = await running(metres(400), rest(60), metres(400), metres(400));
    await rig.run(138);
    await rig.pass(30);
    for (let second = 139; second <= 168; second++) rig.fixAt(second * 4, { time: START + second * 1000, speed: 4 });
    await rig.run(100);
    expect(rig.state.laps.map((lap) => [Math.round(lap.distance), lap.movingTime])).toEqual([
      [400, 100_000],
      [240, 60_000],
      [400, 100_000],
    ]);
    expect(rig.recorder().readRoute()).toHaveLength(269);
  });

  test('the phone’s clock set back takes no time away, through a kill and when it is put right', async () => {
    const rig = await running(rest(60), metres(4000));
    rig.do.setTimerInterval(0);
    await rig.run(30);
    simulatedDevice.clock.set(clock.now() - HOUR);
    rig.do.updateTimerBackground();
    await rig.run(40);
    rig.kill();
    await rig.run(20);
    await rig.launch();
    expect(rig.state).toMatchObject({ movingTime: 90_000, laps: [{ movingTime: 60_000 }] });
    simulatedDevice.clock.set(clock.now() + HOUR);
    await rig.run(10);
    expect((await rig.finish()).summary).toMatchObject({ totalTime: 100_000, distance: expect.closeTo(400) });
  });

  test('the speed is the fix’s own for five seconds, then that of the last forty', async () => {
    const rig = await running();
    await rig.pass(1);
    rig.fixAt(15, { speed: 3 });
    expect(rig.state.currentSpeed).toBe(3);
    await rig.run(30, 2);
    await rig.run(20, 5);
    expect(rig.state.currentSpeed).toBeCloseTo(3.5);
  });

  test('at a traffic light the wandering of the receiver is no way', async () => {
    const rig = await running();
    await rig.run(50);
    for (const way of [203, 198, 202, 199]) {
      await rig.pass(10);
      rig.fixAt(way);
    }
    expect(rig.state).toMatchObject({ distance: expect.closeTo(200), currentSpeed: expect.closeTo(0) });
    rig.way = 200;
    await rig.run(50);
    expect(rig.state.distance).toBeCloseTo(400);
  });

  test('a receiver that stood still in a tunnel makes up for the way', async () => {
    const rig = await running();
    await rig.run(50);
    for (let asked = 0; asked < 12; asked++) {
      await rig.pass(10);
      rig.fixAt(200);
    }
    rig.way = 680;
    await rig.run(50);
    expect(rig.state.distance).toBeCloseTo(880);
  });

  test('a silence asks for a fix every ten seconds, a pause for none', async () => {
    const rig = await running();
    const asked = () => calls('location', 'current').length;
    const before = asked();
    await rig.pass(60);
    expect(asked()).toBe(before + 6);
    rig.do.pause(true);
    await rig.pass(60);
    expect(asked()).toBe(before + 7);
  });
});

const paces = { slow: { mps: 3.9 }, fast: { mps: 4.1 }, average: { text: '4:10' } } as StepV2['paces'];
const paced = { ...metres(800), targetType: 'PACE', paces } as StepV2;

test('whoever keeps their pace hears no other, however the road bends where no fix comes', async () => {
  const rig = await running({ ...paced, durationValue: 9 });
  await rig.run(60);
  await rig.pass(20);
  // Eighty metres on, around a corner.
  rig.fixAt(rig.way + 57, { speed: 4 });
  await rig.run(60);
  const heard = simulatedDevice.speech.spoken().filter((text) => text.includes('Currently'));
  expect(heard).toEqual(Array(2).fill('On pace. Currently 4 minutes 10 seconds.'));
});

test('whoever keeps their pace hears no other, however they stood on the way', async () => {
  const rig = await running(paced, rest(60), paced, metres(800));
  await rig.pass(3);
  await rig.run(100);
  // A red light. The run resumes a second after the runner, with a fix that is too near to count.
  await rig.pass(5);
  rig.do.pause();
  rig.fixAt(rig.way, { speed: 0 });
  await rig.pass(15);
  await rig.do.resume();
  rig.fixAt(rig.way + 4, { speed: 4 });
  await rig.run(99);
  expect(rig.state.currentStepIndex).toBe(1);

  // Stands in the rest, sets off three seconds late, and stops for a call.
  await rig.pass(57);
  rig.fixAt(rig.way, { speed: 0 });
  await rig.pass(6);
  await rig.run(100);
  await rig.pass(10);
  rig.fixAt(rig.way, { speed: 0 });
  await rig.pass(30);
  await rig.run(50);
  // A sip of water. The next fix comes ten metres on.
  await rig.pass(7.5);
  rig.fixAt(rig.way + 10, { speed: 4 });
  await rig.run(48);
  expect(rig.state.currentStepIndex).toBe(3);
  const heard = simulatedDevice.speech.spoken().filter((text) => text.includes('Currently'));
  expect(heard).toEqual(Array(3).fill('On pace. Currently 4 minutes 10 seconds.'));
});

describe('distance laps', () => {
  test('end between two fixes, where the next lap’s clock starts', async () => {
    const rig = await running(metres(1000), metres(1000));
    await rig.run(248);
    await rig.pass(5);
    rig.fixAt(1012, { speed: 4 });
    expect(rig.state).toMatchObject({ currentStepIndex: 1, lapMovingTime: 3000, lapDistance: 0 });
    expect(rig.state.laps).toMatchObject([{ distance: 1000, movingTime: 250_000, lapDurationType: 'DISTANCE' }]);

    const { waypoints, laps, summary } = await rig.finish();
    expect(waypoints.slice(-2)).toMatchObject([
      { type: 'lap-end', timestamp: START + 250_000, distance: expect.closeTo(1000), lapIndex: 0, stepIndex: 0 },
      { timestamp: START + 253_000, lapIndex: 1, stepIndex: 1 },
    ]);
    expect(sum(laps, (lap) => lap.movingTime)).toBe(summary.movingTime);
    expect(sum(laps, (lap) => lap.distance)).toBeCloseTo(summary.distance);
    expect(rig.recorder().readRoute()).toHaveLength(waypoints.length - 1);
  });

  test('after a stop the overshoot is no longer than the last stretch', async () => {
    const rig = await running(metres(400), rest(60));
    await rig.run(99);
    await rig.run(60, 0);
    await rig.run(1, 8);
    expect(rig.state.laps[0]!.movingTime).toBe(159_500);
  });

  test('a gap that spans several shares its time among them', async () => {
    const rig = await running(repeat(5, metres(400)));
    await rig.run(50);
    await rig.pass(300);
    rig.fixAt(1400, { speed: 1 });
    expect(rig.state.laps.map((lap) => lap.movingTime)).toEqual([100_000, 100_000, 100_000]);
  });

  test('a gap may also hold the rest between them, which nobody is sent into once it is over', async () => {
    const rig = await running(metres(400), rest(60), metres(400));
    await rig.run(50);
    await rig.pass(160);
    const told = simulatedDevice.speech.spoken().length;
    rig.way += 160 * 2.5;
    await rig.run(2, 2.5);
    expect(simulatedDevice.speech.spoken().slice(told, told + 2)).toEqual([
      'Your location is back.',
      expect.stringMatching(/^Rest complete. Start running!/),
    ]);
    expect(rig.state.laps.map((lap) => [Math.round(lap.distance), Math.round(lap.movingTime / 1000)])).toEqual([
      [400, 130],
      [150, 60],
    ]);
    const times = (await rig.finish()).waypoints.map(({ timestamp }) => timestamp);
    expect(times).toEqual([...times].sort((a, b) => a - b));
  });

  test('a pause at the end of a repeat leaves the rest its whole time', async () => {
    const rig = await running(metres(400), rest(60), metres(400));
    await rig.run(99);
    await rig.pass(0.5);
    rig.do.pause(true);
    await rig.run(30, 5);
    expect(rig.state.laps).toEqual([]);

    await rig.do.resume(true);
    await rig.run(55, 1);
    expect(rig.state).toMatchObject({ currentStepIndex: 1, lapMovingTime: 55_000 });
    await rig.run(7, 1);
    expect(rig.state.laps.map((lap) => Math.round(lap.movingTime / 1000))).toEqual([100, 60]);
    const ways = (await rig.finish()).waypoints.map(({ distance }) => distance);
    expect(ways).toEqual([...ways].sort((a, b) => a - b));
  });

  test('each has its own extremes', async () => {
    const rig = createRig();
    await rig.begin([metres(40)]);
    for (const [index, altitude] of [120, 118, 125, 90, 95].entries()) {
      rig.fixAt(index * 15, { altitude, altitudeAccuracy: 4 });
      await rig.pass(4);
    }
    const { laps, summary } = await rig.finish();
    expect(laps).toMatchObject([
      { minElevation: 118, maxElevation: 125 },
      { minElevation: 90, maxElevation: 95 },
    ]);
    expect(summary).toMatchObject({ minElevation: 90, maxElevation: 125 });
  });
});

describe('time steps', () => {
  test('end without any fix, on time, and a late fix doesn’t end the next', async () => {
    const rig = await running(rest(30), rest(30), rest(300));
    await rig.pass(29.5);
    expect(rig.state.laps).toEqual([]);
    await rig.pass(0.5);
    expect(rig.state).toMatchObject({ laps: [{ movingTime: 30_000, distance: 0 }], lapMovingTime: 0 });
    await rig.pass(10);
    rig.fixAt(40);
    expect(rig.state).toMatchObject({ currentStepIndex: 1, lapDistance: expect.closeTo(10) });
  });

  test('that ended in a tunnel get their share of it, and leave the repeat after them whole', async () => {
    const rig = await running(rest(100), rest(100), metres(400));
    // The first of them ends at the end of a stored block.
    await rig.run(18);
    await rig.pass(150);
    await rig.relaunch();
    await rig.pass(51);
    rig.way = 219 * 4;
    await rig.run(90);
    await rig.relaunch();

    const { laps, waypoints } = await rig.finish();
    expect(laps.slice(0, 3).map((lap) => [Math.round(lap.distance), lap.movingTime])).toEqual([
      [400, 100_000],
      [400, 100_000],
      [400, 100_000],
    ]);
    expect(waypoints.filter((each) => Math.abs(each.distance - each.movingTime / 250) > 0.1)).toEqual([]);
    expect(waypoints).toHaveLength(19 + 2 + 90 + 1);
  });

  test('in which the runner stood without a fix take nothing from the repeat after them', async () => {
    const rig = await running(metres(400), rest(60), metres(400), rest(60));
    await rig.run(100);
    await rig.pass(60);
    await rig.run(100);
    expect(rig.state.laps.map((lap) => [Math.round(lap.distance), lap.movingTime])).toEqual([
      [400, 100_000],
      [0, 60_000],
      [400, 100_000],
    ]);
    expect(simulatedDevice.speech.spoken().at(-1)).toMatch(/^Lap 3 complete in 1 minute 40 seconds\. Average Pace: 4/);
  });

  test('go on before the run’s first fix', async () => {
    const rig = createRig();
    await rig.begin([rest(20), rest(20), metres(100)]);
    await rig.pass(55);
    rig.fixAt(0);
    await rig.run(30);
    const { laps, summary } = await rig.finish();
    expect(laps.map((lap) => lap.movingTime)).toEqual([20_000, 20_000, 40_000, 5000]);
    expect(laps[0]!.startCoordinate).toEqual(summary.startCoordinate);
  });

  test('last their 90 seconds in a tunnel, where Android’s clock ticks every other second', async () => {
    const rig = await running(repeat(4, { ...rest(90), intensity: 'ACTIVE' }, rest(90)));
    rig.do.setTimerInterval(0);
    await rig.run(61);
    const heard: number[] = [];
    for (let second = 63; second <= 725; second += 2) {
      const before = rig.state.laps.length;
      await rig.pass(2);
      rig.do.updateTimerBackground();
      if (rig.state.laps.length > before) heard.push(second);
    }
    expect(rig.state.laps.map((lap) => lap.movingTime)).toEqual(Array(8).fill(90_000));
    expect(heard).toEqual([91, 181, 271, 361, 451, 541, 631, 721]);
    expect(simulatedDevice.speech.spoken().filter((text) => text.includes('complete'))).toHaveLength(8);
  });

  test('end by fixes alone where no timer fires', async () => {
    const rig = await running(rest(30), metres(400));
    rig.do.setTimerInterval(0);
    await rig.run(31);
    expect(rig.state.laps).toMatchObject([{ movingTime: 30_000, distance: expect.closeTo(120) }]);
  });

  test('an open step and its countdown make one lap', async () => {
    const rig = await running(openWarmUp(), metres(400));
    await rig.run(100);
    rig.do.lap();
    await rig.run(10);
    expect(rig.state).toMatchObject({ currentStepIndex: 1, laps: [] });
    await rig.run(1);
    expect(rig.state.currentStepIndex).toBe(2);
    expect(rig.state.laps).toMatchObject([{ movingTime: 111_000, lapIntensity: 'WARMUP', lapDurationType: 'TIME' }]);
    expect(simulatedDevice.speech.spoken().join()).toContain('Next lap starts in 10 seconds');
  });
});

test('the jog down from a hill is no effort, so half the hills are half the workout', async () => {
  const jogDown = { ...openWarmUp(), intensity: 'RECOVERY' as const, description: 'Easy jog back down' };
  const rig = await running({ ...metres(400), intensity: 'WARMUP' }, repeat(6, metres(200), jogDown), {
    ...metres(400),
    intensity: 'COOLDOWN',
  });
  const hasHeard = () => simulatedDevice.speech.spoken().some((text) => text.includes('Halfway through workout'));
  await rig.run(100);
  let hills = 0;
  while (!hasHeard() && hills < 6) {
    await rig.run(50);
    hills++;
    await rig.run(40);
    rig.do.lap();
    await rig.run(11);
  }
  expect(hills).toBe(3);
  expect(rig.state.laps.slice(0, 3).map((lap) => lap.lapIntensity)).toEqual(['WARMUP', 'ACTIVE', 'RECOVERY']);
});

test.each([
  [120, ['1 kilometer in.', '2 kilometers in.']],
  [240, ['2 kilometers in.']],
])('no kilometre has a time that nobody measured, after a gap of %d s', async (gap, unmeasured) => {
  const rig = await running();
  await rig.run(240, 10 / 3);
  await rig.pass(gap);
  rig.way += (gap * 10) / 3;
  await rig.run(910 - gap, 10 / 3);
  expect(simulatedDevice.speech.spoken().filter((text) => text.includes('kilo'))).toEqual([
    ...unmeasured,
    '3 kilometers in. Previous kilometer in 5 minutes.',
  ]);
});

test('a bend in a tunnel spoils the time of a repeat, and hardly that of a long lap', async () => {
  const rig = await running(metres(200), metres(4000), metres(200));
  for (const seconds of [20, 950]) {
    await rig.run(seconds);
    await rig.pass(40);
    rig.way += 110;
    await rig.run(20);
  }
  expect(simulatedDevice.speech.spoken().filter((text) => text.includes('complete'))).toEqual([
    'Lap 1 complete.',
    expect.stringMatching(/^Lap 2 complete in 16 minutes \d+ seconds\. Average Pace/),
  ]);
});

describe('laps by hand', () => {
  test('a poor fix ends the lap without bending the track', async () => {
    const rig = await running();
    await rig.run(20);
    rig.do.lap();
    rig.fixAt(580, { accuracy: 80 });
    rig.way = 80;
    await rig.run(5);
    expect(rig.state).toMatchObject({ laps: [{ distance: expect.closeTo(80) }], distance: expect.closeTo(100) });
    expect((await rig.finish()).waypoints.every(({ stepIndex }) => stepIndex === 0)).toBe(true);
  });

  test('a second press ends no second lap, neither at once nor while the first waits for its fix', async () => {
    const rig = await running();
    await rig.run(20);
    rig.do.lap();
    await rig.pass(4);
    rig.do.lap();
    await rig.run(1);
    await rig.pass(1.5);
    rig.do.lap();
    await rig.run(15);
    expect(rig.state.laps).toHaveLength(1);
  });

  test('a press just after a lap has ended by itself doesn’t announce that lap again', async () => {
    const rig = await running(metres(400), { ...openWarmUp(), intensity: 'ACTIVE' });
    await rig.run(100);
    await rig.pass(1);
    rig.do.lap();
    await rig.pass(3);
    rig.fixAt(416);
    expect(rig.state.laps).toHaveLength(1);
    expect(simulatedDevice.speech.spoken().filter((text) => text.includes('complete'))).toHaveLength(1);
  });
});

describe('pauses', () => {
  test.each([
    ['by hand', true, 0, 120],
    ['by hand, with no good fix for long after the resume', true, 30, 120],
    ['automatic', false, 0, 424],
  ])('%s', async (_name, manual, poorSeconds, distance) => {
    const rig = await running();
    await rig.run(20);
    rig.do.pause(manual);
    rig.fixAt(80);
    await rig.pass(100);
    rig.fixAt(380);
    await rig.do.resume(manual);
    for (let second = 0; second < poorSeconds; second++) {
      rig.fixAt(rig.way, { accuracy: 60 });
      await rig.pass(1);
    }
    await rig.run(11);

    const { summary, events, waypoints } = await rig.finish();
    expect(summary.distance).toBeCloseTo(distance);
    expect(summary.totalTime - summary.movingTime).toBe(100_000);
    expect(summary.maxSpeed).toBeCloseTo(4);
    expect(events).toEqual([
      [START + 20_000, 0],
      [START + 120_000, 1],
    ]);
    const marks = waypoints.flatMap(({ type }) => type ?? []);
    expect(marks).toEqual(manual ? ['start', 'pause', 'resume'] : ['start', 'auto-pause', 'auto-resume']);
  });

  test('by hand, and ended by switching auto-pause off: the way doesn’t count either', async () => {
    const rig = await running();
    await rig.run(20);
    rig.do.pause(true);
    await rig.pass(100);
    rig.fixAt(380);
    await rig.do.resume();
    await rig.run(11);
    expect(rig.state.distance).toBeCloseTo(120);
  });

  test('a lap that waits for its fix ends before the pause begins', async () => {
    const rig = await running(rest(30), rest(30));
    await rig.pass(33);
    rig.do.pause(true);
    await rig.pass(100);
    expect(rig.state).toMatchObject({ laps: [{ movingTime: 30_000 }], lapMovingTime: 3000 });
  });
});
