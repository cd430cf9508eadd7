import '@/testing';
import '@/platform/bluetooth';

import type { StepV2 } from '@/api/generated/types';
import type { MachineName } from '@/platform/bluetooth/simulated/models';
import { simulatedDevice } from '@/platform/simulator';
import { storage } from '@/platform/storage';

import { createBLE } from '../../../ble/ble';
import { drain, metres, rest, START } from '../../../engine/testing/workout';
import type { RecordProfile } from '../../../settings/recordSettings';
import { createTreadmillRecorder } from '../recorder';

const at = (kmh: number, step: StepV2): StepV2 => ({ ...step, treadSpeedMPS: kmh / 3.6 });

export const runAt = (kmh: number, length: number, more?: Partial<StepV2>) => ({ ...at(kmh, metres(length)), ...more });
export const restAt = (kmh: number, seconds: number) => at(kmh, rest(seconds));

export const dayWith = (stepsV2: StepV2[]) => ({
  id: 'day-1',
  runTitle: 'Intervals',
  treadmill: { id: 'treadmill', stepsV2, assumedSpeedAfterWorkoutComplete: 1.5 },
});

export const plannedWith = (steps: StepV2[] | undefined) => ({
  plannedWorkoutMetadata: steps ? { day: dayWith(steps), planDetails: {} } : null,
  instantWorkoutMetadata: null,
});

/** A command goes through several queues before it is answered. */
export async function settle() {
  for (let round = 0; round < 4; round++) await drain();
}

let killLast: (() => void) | undefined;
afterEach(() => {
  killLast?.();
  jest.restoreAllMocks();
});

/** The recorder and real Bluetooth code on the simulated phone, with a stopped clock. */
export function createRig(profile?: RecordProfile) {
  simulatedDevice.clock.stop();
  simulatedDevice.clock.set(START);
  storage.set('USER_ID', 'ana');
  const machine = simulatedDevice.bluetooth;
  let seenCommands = 0;

  function launch() {
    const ble = createBLE();
    const services = { ble, getAuthToken: async () => 'token', track() {}, setPendingActivity() {}, onChange() {} };
    return { ble, recorder: createTreadmillRecorder(services, profile) };
  }
  let app = launch();

  const rig = {
    machine,
    get do() {
      return app.recorder.operations;
    },
    get state() {
      return app.recorder.read();
    },
    get ble() {
      return app.ble;
    },

    async connect(name: MachineName = 'full') {
      await app.ble.configure();
      const device = machine.peripheral(name);
      expect(await app.ble.connect(device)).toBe(true);
      rig.do.setDevice(device);
    },

    /** As the screen does it, countdown included. */
    async begin(steps?: StepV2[], name?: MachineName) {
      await rig.do.initialiseWorkout(plannedWith(steps));
      if (name) await rig.connect(name);
      await rig.startUp();
    },
    async startUp() {
      await rig.do.startDevice();
      await rig.do.prepStart();
      await rig.pass(5);
      await rig.do.start();
      await settle();
    },

    async pass(seconds: number) {
      for (let left = seconds * 1000; left > 0; left -= 500) {
        simulatedDevice.clock.advance(Math.min(left, 500));
        await settle();
      }
    },

    /** What the machine was told since the last call, such as "10.8 km/h". */
    async told() {
      await settle();
      const fresh = machine.written().slice(seenCommands);
      seenCommands += fresh.length;
      const commands = fresh.map((command) => {
        const [code, low = 0, high = 0] = command.split(' ').map((byte) => parseInt(byte, 16));
        const value = low + high * 256;
        return { 0: 'control', 2: `${Math.round(value / 10) / 10} km/h`, 3: `${value / 10} %`, 7: 'start', 8: 'stop' }[
          code!
        ];
      });
      // The belt rises in stages, of which the last one counts.
      const isStage = (command = '', next = '') => {
        const more = parseFloat(next) - parseFloat(command);
        return command.endsWith('km/h') && next.endsWith('km/h') && parseFloat(command) > 1 && more > 0 && more < 3.05;
      };
      return commands.filter((command, index) => !isStage(command, commands[index + 1]));
    },

    finish: async () => (await rig.do.stop())!,

    kill() {
      app.recorder.release();
      app.ble.release();
    },
    async relaunch(secondsAway = 0) {
      rig.kill();
      await settle();
      simulatedDevice.clock.advance(secondsAway * 1000);
      app = launch();
      await settle();
    },
  };
  killLast = rig.kill;
  return rig;
}

export type Rig = ReturnType<typeof createRig>;

/** Counts what the machine counts from now on. */
export function watchCounters({ machine }: Rig) {
  const before = machine.belt();
  return () => ({ metres: machine.belt().metres - before.metres, seconds: machine.belt().seconds - before.seconds });
}

export function expectToMatch(
  summary: { distance: number; movingTime: number },
  counted: { metres: number; seconds: number },
) {
  expect(Math.abs(summary.distance - counted.metres)).toBeLessThanOrEqual(5);
  expect(Math.abs(summary.movingTime / 1000 - counted.seconds)).toBeLessThanOrEqual(2);
}
