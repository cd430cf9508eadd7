import '@/testing';

import type { StepV2 } from '@/api/generated/types';
import type { Fix } from '@/platform/location';
import { simulatedDevice } from '@/platform/simulator';
import { storage } from '@/platform/storage';
import type { PendingActivity, RecordedActivity, Waypoint } from '@/running/recording/model';
import type { WorkoutUploadBody } from '@/running/recording/upload';

import { drain, START } from '../../../engine/testing/workout';
import { keepFixesInBackground } from '../../../location/backgroundFixes';
import type { RecordProfile } from '../../../settings/recordSettings';
import { createOutdoorRecorder, type OutdoorRecorder } from '../recorder';

const METRES_PER_DEGREE = 111_195.08;

export const planned = (steps: StepV2[]) => ({
  day: { id: 'day-1', runTitle: 'Intervals', outdoor: { id: 'outdoor', stepsV2: steps } },
  weekIndex: 3,
  planDetails: { shortPlanName: 'Marathon', planLength: 16 },
});

let releaseLast: (() => void) | undefined;
afterEach(() => {
  releaseLast?.();
  jest.restoreAllMocks();
});

/** A recorder on the simulated phone, with a stopped clock and an upload endpoint. It has no signal until a test gives one. */
export function createRig(profile?: RecordProfile) {
  simulatedDevice.clock.stop();
  simulatedDevice.clock.set(START);
  simulatedDevice.location.set({ tunnel: true });
  storage.set('USER_ID', 'ana');
  keepFixesInBackground();

  const services = {
    usesSets: () => false,
    getAuthToken: async () => 'token',
    track: (name: string) => void rig.tracked.push(name),
    setPendingActivity: (pending: PendingActivity | null) => void rig.pending.push(pending?.status ?? null),
    onChange() {},
  };
  let recorder: OutdoorRecorder = createOutdoorRecorder(services, profile);
  releaseLast = () => recorder.release();

  globalThis.fetch = async (_address, options) => {
    const body: WorkoutUploadBody = JSON.parse(options!.body as string);
    rig.sent.push(body);
    const status = await rig.answer(body);
    return { status, headers: new Headers(), text: async () => 'No' } as Response;
  };

  const rig = {
    tracked: [] as string[],
    pending: [] as (string | null)[],
    sent: [] as WorkoutUploadBody[],
    answer: (_body: WorkoutUploadBody): number | Promise<number> => 200,

    recorder: () => recorder,
    get do() {
      return recorder.operations;
    },
    get state() {
      return recorder.read();
    },

    async begin(steps?: StepV2[]) {
      await rig.do.setupWorkout({ plannedWorkoutMetadata: steps ? planned(steps) : null, recordUnit: 'KILOMETERS' });
      await rig.do.start();
      await drain();
    },

    /** Lives through this time, second by second. */
    async pass(seconds: number) {
      for (let left = seconds * 1000; left > 0; left -= 1000) {
        simulatedDevice.clock.advance(Math.min(left, 1000));
        await drain();
      }
    },

    /** How far north of the start the last fix by hand was. */
    way: 0,
    fixAt(way: number, more: Partial<Fix> = {}) {
      rig.way = way;
      simulatedDevice.location.send({ latitude: 50 + way / METRES_PER_DEGREE, longitude: 8, accuracy: 5, ...more });
    },

    /** Runs straight north, with a fix by hand each second. */
    async run(seconds: number, speed = 4) {
      for (let second = 0; second < seconds; second++) {
        await rig.pass(1);
        rig.fixAt(rig.way + speed, { speed });
      }
    },

    async finish() {
      await rig.do.stop();
      return rig.state.activity as RecordedActivity & { waypoints: Waypoint[] };
    },

    kill: () => recorder.release(),
    async launch() {
      recorder = createOutdoorRecorder(services, profile);
      await drain();
    },
    async relaunch() {
      rig.kill();
      await rig.launch();
    },
  };
  return rig;
}

export type Rig = ReturnType<typeof createRig>;
