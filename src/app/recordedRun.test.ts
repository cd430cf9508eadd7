import { simulatedDevice } from '@/platform/simulator';
import { storage } from '@/platform/storage';
import { metres, repeat, rest } from '@/record/engine/testing/workout';
import { createRig } from '@/record/outdoor/engine/testing/rig';

import { tellRecordedRun } from './recordedRun';

const paced = (length: number, mps: number) => ({
  ...metres(length),
  paces: { slow: { mps: mps - 0.1 }, fast: { mps: mps + 0.1 }, average: { mps } },
});

test('the panel’s runner keeps to the plan, a little unevenly, and easily after it', async () => {
  const rig = createRig();
  const stop = storage.onChange(tellRecordedRun);
  await rig.begin([paced(1500, 2.8), repeat(4, paced(400, 4), rest(90)), paced(3000, 3.5)]);
  simulatedDevice.location.set({ tunnel: false });
  simulatedDevice.location.followPlan();
  await rig.pass(2400);
  stop();

  const { laps } = await rig.finish();
  const speeds = laps.map(({ distance, movingTime }) => distance / (movingTime / 1000));
  const targets = [2.8, 4, 1.5, 4, 1.5, 4, 1.5, 4, 1.5, 3.5, 3];
  expect(speeds).toHaveLength(targets.length);
  speeds.forEach((speed, lap) => expect(Math.abs(speed - targets[lap]!)).toBeLessThan(0.15));
  expect(new Set(speeds.filter((speed) => speed > 3.8).map((speed) => speed.toFixed(3))).size).toBe(4);
});
