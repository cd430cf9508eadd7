import { ActivityType } from '@/api/enums';
import { type HealthRoutePoint, healthStore, type HealthWorkout, type HealthWorkoutType } from '@/platform/healthStore';
import type { RecordedActivity, Waypoint } from '@/running/recording/model';
import { logger } from '@/services/logger';
import { APPLE_HEALTH_LAST_EXPORT, getStringFromMkkvStorage, setStringToMkkvStorage } from '@/services/store';

const WORKOUT_TYPES: Record<ActivityType, HealthWorkoutType> = {
  STRENGTH: 'functionalStrengthTraining',
  MOBILITY: 'flexibility',
  PILATES: 'pilates',
  RUN: 'running',
  INDOOR_RUN: 'running',
};

export const mapActivityTypeToAppleHealthType = (type: ActivityType): HealthWorkoutType | null =>
  WORKOUT_TYPES[type] ?? null;

const UNKNOWN = -1;

/** A treadmill's waypoints lie at 0, 0, and so give no route. */
export function generateActivitySamples({ waypoints }: RecordedActivity): { locationSamples: HealthRoutePoint[] } {
  const locationSamples: HealthRoutePoint[] = [];
  for (const waypoint of waypoints) {
    const { timestamp, latitude, longitude, elevation, speed, accuracy, elevationAccuracy }: Partial<Waypoint> =
      waypoint;
    if (!timestamp || !latitude || !longitude) continue;
    locationSamples.push({
      timestamp,
      latitude,
      longitude,
      altitude: elevation ?? UNKNOWN,
      speed: speed ?? UNKNOWN,
      course: UNKNOWN,
      horizontalAccuracy: accuracy ?? UNKNOWN,
      verticalAccuracy: elevationAccuracy ?? UNKNOWN,
    });
  }
  return { locationSamples };
}

/** Answers the saved workout's id, or null. It never fails: no export may keep a run from being saved. */
async function saveWorkout(workout: HealthWorkout, failure: string, run?: RecordedActivity) {
  try {
    const saved = await healthStore.saveWorkout(workout);
    if (saved && run) {
      setStringToMkkvStorage(APPLE_HEALTH_LAST_EXPORT, run.id);
      const { locationSamples } = generateActivitySamples(run);
      if (locationSamples.length) await saved.saveRoute(locationSamples);
    }
    return saved?.id ?? null;
  } catch (error) {
    const isRefused = `${String(error)} ${JSON.stringify(error)}`.includes('Not authorized');
    if (isRefused) logger.info('Not authorized to save workout to Healthkit');
    else logger.error(failure, error);
    return null;
  }
}

/** A run recorded outdoors or on a treadmill. */
export async function uploadActivityToAppleHealth(activity: RecordedActivity): Promise<string | null> {
  // Killed during the upload, the app comes back on the result screen, and the runner saves once more.
  if (getStringFromMkkvStorage(APPLE_HEALTH_LAST_EXPORT) === activity.id) return null;
  const { startTimestamp: start, movingTime, totalTime, distance } = activity.summary;
  if (distance <= 0) {
    logger.info('Cannot upload to Apple Health - Distance:', distance);
    return null;
  }
  if (!(movingTime > 0 && distance > 0)) {
    logger.error('Cannot upload to Apple Health - start time greater than end time:', JSON.stringify(activity.summary));
    return null;
  }
  const HKIndoorWorkout = activity.type === ActivityType.IndoorRun ? 1 : 0;
  return saveWorkout(
    { type: 'running', start, end: start + totalTime, distance, metadata: { HKIndoorWorkout } },
    'Error saving workout to Healthkit: ',
    activity,
  );
}

/** Times in milliseconds, the distance in metres. */
export function uploadManualActivityToAppleHealth(activity: {
  startTime: number;
  duration: number;
  distance: number;
  workoutType: HealthWorkoutType;
}): Promise<string | null> {
  const { startTime: start, duration, distance, workoutType: type } = activity;
  return saveWorkout({ type, start, end: start + duration, distance }, 'Error saving manual workout to Healthkit: ');
}

/** A strength, mobility or pilates session; the duration in milliseconds. */
export function uploadBasicActivityToAppleHealth(session: {
  type: HealthWorkoutType;
  startTime: Date;
  duration: number;
}): Promise<string | null> {
  const start = session.startTime.getTime();
  const workout = { type: session.type, start, end: start + session.duration };
  return saveWorkout(workout, 'Error saving basic workout to Healthkit: ');
}
