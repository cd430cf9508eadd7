import { clock } from '../clock';
import { placeOnRound } from '../map/town';
import { simulateState } from '../simulator';
import { METRES_PER_DEGREE } from './delivery';
import type { Fix } from './types';

interface Going {
  /** Seconds per kilometre; 0 stands still. */
  pace: number;
  /** Metres. */
  accuracy: number;
  /** No fix comes. */
  tunnel: boolean;
}

/** A stretch of so many metres or seconds. */
export type Leg = Pick<Going, 'pace'> & Partial<Going> & ({ metres: number } | { seconds: number });

export interface Conditions extends Going {
  /** How a single fix that the app asks for comes: at once, after eight seconds, or never. */
  oneShot: 'prompt' | 'late' | 'missing';
  servicesOn: boolean;
  /** Runs as the plan asks, and as unevenly as people do. */
  followsPlan: boolean;
  /** "browser" gives the computer's own position in place of the track's. */
  source: 'track' | 'browser';
}

/** The legs began at this time and way; after them the conditions hold. */
interface Course {
  since: number;
  metresBefore: number;
  legs: Leg[];
}

const EASY_PACE = 330;

export const conditions = simulateState<Conditions>('location', {
  pace: 0,
  accuracy: 5,
  tunnel: false,
  followsPlan: false,
  oneShot: 'prompt',
  servicesOn: true,
  source: 'track',
});
const course = simulateState<Course>('track', { since: 0, metresBefore: 0, legs: [] });

interface RecordedRun {
  /** What the workout's step that has begun asks for; null without a workout. */
  pace: number | null;
  /** As the recorder calls it. */
  status: string;
}

/** The run that is being recorded. The app tells it. */
export const recorded = simulateState<RecordedRun>('recorded-run', { pace: null, status: 'inactive' });

const speedOf = (pace: number) => (pace > 0 ? 1000 / pace : 0);

/** How far a runner strays from an even pace: metres, periods in seconds. About three percent, over minutes. */
const STRAYS = [
  [5, 410],
  [1.8, 170],
  [0.5, 71],
  [0.2, 43],
] as const;

const strayAt = (time: number) =>
  STRAYS.reduce((sum, [metres, period]) => sum + metres * Math.sin((2 * Math.PI * time) / 1000 / period), 0);

/** Follows from the time alone, so the runner goes on while the app is dead. */
export function runnerAt(time: number) {
  const { since, metresBefore, legs } = course.get();
  let going: Going = conditions.get();
  let seconds = Math.max(0, time - since) / 1000;
  let metres = metresBefore;
  for (const leg of legs) {
    const length = 'seconds' in leg ? leg.seconds : leg.metres / speedOf(leg.pace);
    if (seconds < length) {
      going = { ...going, ...leg };
      break;
    }
    seconds -= length;
    metres += length * speedOf(leg.pace);
  }
  const speed = speedOf(going.pace);
  const stray = conditions.get().followsPlan && speed > 0 ? strayAt(time) - strayAt(since) : 0;
  return { metres: metres + seconds * speed + stray, speed, accuracy: going.accuracy, tunnel: going.tunnel };
}

/** Null without a signal. A real receiver's error drifts slowly, and grows with the accuracy that it admits to. */
export function fixAt(time: number): Fix | null {
  const { metres, speed, accuracy, tunnel } = runnerAt(time);
  if (tunnel || !conditions.get().servicesOn) return null;
  const { latitude, longitude, elevation, heading } = placeOnRound(metres);
  const drift = (accuracy * 0.2) / METRES_PER_DEGREE;
  return {
    time,
    latitude: latitude + drift * Math.sin(time / 47_000),
    longitude: longitude + (drift * Math.sin(time / 31_000)) / Math.cos((latitude * Math.PI) / 180),
    altitude: elevation,
    heading,
    accuracy,
    altitudeAccuracy: accuracy * 1.5,
    speed,
  };
}

function changeCourse(legs: Leg[]) {
  const now = clock.now();
  course.set({ since: now, metresBefore: runnerAt(now).metres, legs });
}

function set(change: Partial<Conditions>) {
  if (change.pace === undefined) return conditions.set(change);
  changeCourse([]);
  conditions.set({ followsPlan: false, ...change });
}

const followPlan = () => set({ pace: recorded.get().pace ?? EASY_PACE, followsPlan: true });

/** The runner who carries the simulated phone. */
export const trackPlayer = {
  ...conditions,
  /** A new pace ends the legs that were being played. */
  set,
  /** Runs these legs from where the runner is, and then stands. Without any, runs on at an easy pace. */
  play({ legs = [] }: { legs?: Leg[] } = {}) {
    changeCourse(legs);
    conditions.set({ pace: legs.length > 0 ? 0 : EASY_PACE, followsPlan: false });
  },
  followPlan,
  record(run: RecordedRun) {
    const { pace } = recorded.get();
    recorded.set(run);
    if (run.pace !== pace && conditions.get().followsPlan) followPlan();
  },
  stand: () => set({ pace: 0 }),
  /** The way truly covered. */
  metres: () => runnerAt(clock.now()).metres,
};
