import { clock } from '../clock';
import { isIOS } from '../device';
import { createListeners } from '../listeners';
import { recordCall, simulatedDevice, type SimulatedState, simulateState } from '../simulator';
import type { StoredRun } from './simulatedRuns';
import type { HealthAccess, HealthStore } from './types';

export type * from './types';

interface HealthState {
  /** What the runner has been asked about, as "read workout" or "write workout". */
  asked: string[];
  /** What the runner answers. */
  allowsWriting: boolean;
  /** Those refused see an empty store. */
  allowsReading: boolean;
  savedWorkouts: number;
  /** The store can't be read then. */
  isLocked: boolean;
  /** How many workouts it gives at once. */
  batch: number;
  /** What other apps have saved, oldest first. */
  runs: StoredRun[];
}

declare module '../simulator' {
  interface SimulatedDevice {
    healthStore: SimulatedState<HealthState> & {
      /** Another app saves a run: unless told otherwise Apple's, of half an hour that ends now. Gives its id. */
      addRun(run?: Partial<StoredRun> & { daysAgo?: number }): string;
    };
  }
}

const WATCH = 'com.apple.health.WATCH';
const PHONE = 'com.apple.health.PHONE';
const HALF_HOUR = 1_800_000;
const DAY_MS = 86_400_000;

const state = simulateState<HealthState>('health-store', {
  asked: [],
  allowsWriting: true,
  allowsReading: true,
  savedWorkouts: 0,
  isLocked: false,
  batch: 50,
  runs: [],
});
const listeners = createListeners();

const unasked = ({ read, write }: HealthAccess) =>
  [...read.map((type) => `read ${type}`), ...write.map((type) => `write ${type}`)].filter(
    (question) => !state.get().asked.includes(question),
  );

function readRuns(): StoredRun[] {
  const { isLocked, allowsReading, runs } = state.get();
  if (isLocked) throw new Error('Protected health data is inaccessible');
  return allowsReading ? runs : [];
}

/** The app's start does without them. */
const simulatedRuns = () => import('./simulatedRuns');

export const healthStore: HealthStore = {
  isAvailable: async () => isIOS(),
  deliverWorkouts: () => recordCall('healthStore', 'deliverWorkouts'),
  async requestStatus(access) {
    if (!isIOS()) return 'unknown';
    return unasked(access).length ? 'shouldRequest' : 'unnecessary';
  },
  async ask(access) {
    await recordCall('healthStore', 'ask', access);
    state.set({ asked: [...state.get().asked, ...unasked(access)] });
  },
  onWorkouts(listener) {
    const first = setTimeout(listener);
    const stop = listeners.add(listener);
    return () => {
      clearTimeout(first);
      stop();
    };
  },
  async workoutsSince(place) {
    const from = 'anchor' in place ? Number(place.anchor) : 0;
    const start = 'start' in place ? place.start : 0;
    const runs = readRuns().slice(from).slice(0, state.get().batch);
    return {
      anchor: String(from + runs.length),
      workouts: runs.filter((run) => run.end > start).map((run) => ({ ...run, isRun: true })),
    };
  },
  async readWorkout(id) {
    const run = readRuns().find((each) => each.id === id);
    if (!run) return null;
    const { start, end, source, km, isIndoor } = run;
    return {
      id,
      start,
      end,
      source,
      energy: km * 70,
      metadata: { HKIndoorWorkout: isIndoor ? 1 : 0, HKTimeZone: clock.timeZone() },
      deviceName: 'Apple Watch',
      async routes() {
        readRuns();
        return isIndoor ? [] : [(await simulatedRuns()).routeOf(run)];
      },
    };
  },
  async samples(type, { start, end }) {
    const { samplesOf } = await simulatedRuns();
    const runs = readRuns().filter((run) => run.end > start && run.start < end);
    // The phone in the runner's pocket counts as well.
    const counted = type === 'stepCount' || type === 'distanceWalkingRunning';
    return runs.flatMap((run) => [
      ...samplesOf(run, type),
      ...(counted ? samplesOf({ ...run, source: PHONE }, type) : []),
    ]);
  },
  async saveWorkout(workout) {
    const { asked, allowsWriting, savedWorkouts } = state.get();
    if (!allowsWriting || !asked.includes('write workout')) throw new Error('Not authorized');
    await recordCall('healthStore', 'saveWorkout', workout);
    state.set({ savedWorkouts: savedWorkouts + 1 });
    const id = `health-workout-${savedWorkouts + 1}`;
    return { id, saveRoute: (points) => recordCall('healthStore', 'saveRoute', id, points) };
  },
};

simulatedDevice.healthStore = {
  ...state,
  addRun({ daysAgo = 0, ...run } = {}) {
    const end = run.end ?? clock.now() - daysAgo * DAY_MS;
    const start = run.start ?? end - HALF_HOUR;
    const id = run.id ?? `health-run-${start}-${state.get().runs.length + 1}`;
    const stored = { id, start, end, km: 5, isIndoor: false, source: WATCH, ...run };
    state.set({ runs: [...state.get().runs, stored] });
    listeners.tell();
    return id;
  },
};
