import { healthStore, type RecordedHealthWorkout, type SampledHealthData } from '@/platform/healthStore';
import { generateActivityName } from '@/running/recording/names';
import { getActivityAppVersion } from '@/running/recording/phone';
import { delay } from '@/text/time';

interface Sample {
  endTimestamp: number;
  startTimestamp: number;
  value: number;
}

/** What the upload takes for a run from the health store. Times are in milliseconds since the epoch. */
export interface AppleHealthWorkout {
  id: string;
  name: string;
  startTimestamp: number;
  endTimestamp: number;
  calories: number;
  activityType: 'INDOOR_RUN' | 'RUN';
  recordType: 'APPLE_FITNESS';
  route: { latitude: number; longitude: number; altitude: number; timestamp: number }[];
  distance: { endTimestamp: number; distance: number; startTimestamp: number }[];
  hr: Sample[];
  cadence: Sample[];
  strideLength: Sample[];
  power: Sample[];
  speed: Sample[];
  verticalOscillation: Sample[];
  groundContact: Sample[];
  activities?: (Sample & { id: string })[];
  events?: { type: number; endTimestamp: number; startTimestamp: number }[];
  timeZone?: unknown;
  appVersion: string;
  deviceName?: string;
}

function nameOf({ metadata, start }: RecordedHealthWorkout): string {
  const brand = metadata.HKWorkoutBrandName;
  return (
    (brand != null && String(brand)) || generateActivityName({ startTimestamp: start, timeZone: metadata.HKTimeZone })
  );
}

const LATE_ROUTE_MS = 10_000;

/** A workout is in the store before its route, and we are told of it at once. */
async function readRoutes({ metadata, routes }: RecordedHealthWorkout) {
  const found = await routes();
  if (found.length > 0 || metadata.HKIndoorWorkout) return found;
  await delay(LATE_ROUTE_MS);
  return routes();
}

/** The phone in a runner's pocket counts steps and metres too: only the device that recorded the run is heard. */
async function readSamples(type: SampledHealthData, { start, end, source }: RecordedHealthWorkout): Promise<Sample[]> {
  const all = await healthStore.samples(type, { start, end });
  const own = all.filter((sample) => sample.source === source);
  return (own.length ? own : all).map((sample) => ({
    endTimestamp: sample.end,
    startTimestamp: sample.start,
    value: sample.value || 0,
  }));
}

/** Null for one that was deleted or that the app may no longer see. Fails while the phone is locked. */
export async function readRun(id: string): Promise<AppleHealthWorkout | null> {
  const workout = await healthStore.readWorkout(id);
  if (!workout) return null;
  const routes = await readRoutes(workout);
  // One after the other: together they would hold a long run several times in memory.
  const hr = await readSamples('heartRate', workout);
  const distance = await readSamples('distanceWalkingRunning', workout);
  const cadence = await readSamples('stepCount', workout);
  const strideLength = await readSamples('runningStrideLength', workout);
  const verticalOscillation = await readSamples('runningVerticalOscillation', workout);
  const power = await readSamples('runningPower', workout);
  const speed = await readSamples('runningSpeed', workout);
  const groundContact = await readSamples('runningGroundContactTime', workout);
  return {
    id,
    name: nameOf(workout),
    startTimestamp: workout.start,
    endTimestamp: workout.end,
    calories: workout.energy || 0,
    activityType: workout.metadata.HKIndoorWorkout ? 'INDOOR_RUN' : 'RUN',
    recordType: 'APPLE_FITNESS',
    route: routes.flat().map(({ latitude, longitude, altitude, timestamp }) => ({
      latitude,
      longitude,
      altitude,
      timestamp,
    })),
    distance: distance.map(({ endTimestamp, value, startTimestamp }) => ({
      endTimestamp,
      distance: value,
      startTimestamp,
    })),
    hr,
    cadence,
    strideLength,
    power,
    speed,
    verticalOscillation,
    groundContact,
    activities: workout.activities?.map((activity) => ({
      endTimestamp: activity.end ?? 0,
      startTimestamp: activity.start ?? 0,
      id: activity.id,
      value: activity.duration ?? 0,
    })),
    events: workout.events?.map(({ type, end, start }) => ({
      type,
      endTimestamp: end ?? 0,
      startTimestamp: start ?? 0,
    })),
    timeZone: workout.metadata.HKTimeZone,
    appVersion: getActivityAppVersion(),
    deviceName: workout.deviceName,
  };
}
