import { RecordType } from '@/api/enums';
import { clock } from '@/platform/clock';
import { random } from '@/platform/random';
import {
  type AnyInstantMetadata,
  getRunDayFromActivityRecord,
  isRunInstantMetadata,
  type PlannedWorkoutMetadata,
  type RecordedDay,
} from '@/running/recording/metadata';
import type { RecordedActivity, RecordedActivityType } from '@/running/recording/model';
import { generateActivityName } from '@/running/recording/names';
import { getActivityAppVersion, getBatteryLevel, getDeviceName, getTZOffset } from '@/running/recording/phone';

const runDescription = (day: RecordedDay | undefined, type: RecordedActivityType): string =>
  (type === 'RUN' ? day?.outdoor : day?.treadmill)?.description ?? '';

/** "Marathon (Week 3/16)", and below it what the day asks for. */
function describePlanned({ planDetails, weekIndex, day }: PlannedWorkoutMetadata, type: RecordedActivityType) {
  const week = planDetails.planLength ? `${weekIndex}/${planDetails.planLength}` : weekIndex;
  const heading = [planDetails.shortPlanName, weekIndex != null && `(Week ${week})`].filter(Boolean).join(' ');
  return [heading, runDescription(day, type)].filter(Boolean).join('\n\n');
}

interface NewActivity {
  activityType: RecordedActivityType;
  workoutMetadata?: PlannedWorkoutMetadata | null;
  instantWorkoutMetadata?: AnyInstantMetadata | null;
  useGeolocationV2?: boolean | null;
}

/** A record with nothing recorded yet. */
export function createBaseActivityData({
  activityType,
  workoutMetadata,
  instantWorkoutMetadata,
  useGeolocationV2,
}: NewActivity): RecordedActivity {
  const now = clock.now();
  const instantRun = isRunInstantMetadata(instantWorkoutMetadata) ? instantWorkoutMetadata : undefined;
  const day = (instantRun ?? workoutMetadata)?.day;

  return {
    id: random.uuid(),
    name: day?.runTitle || generateActivityName({ startTimestamp: now }),
    description: workoutMetadata ? describePlanned(workoutMetadata, activityType) : runDescription(day, activityType),
    privateNote: '',
    address: '',
    type: activityType,
    recordType: RecordType.Phone,
    deviceName: getDeviceName(),
    externalId: '',
    workoutId: day?.id ?? '',
    tzOffset: getTZOffset(new Date(now)),
    plannedWorkoutMetadata: workoutMetadata,
    instantWorkoutMetadata: instantRun,
    summary: {
      startTimestamp: now,
      startCoordinate: { latitude: 0, longitude: 0 },
      endCoordinate: { latitude: 0, longitude: 0 },
      movingTime: 0,
      totalTime: 0,
      distance: 0,
      averageSpeed: 0,
      maxSpeed: 0,
      maxElevation: 0,
      minElevation: 0,
    },
    waypoints: [],
    laps: [],
    events: [],
    logs: [],
    appVersion: getActivityAppVersion(),
    batteryLevel: { start: getBatteryLevel(), end: -1 },
    gpsVersion: useGeolocationV2 ? 'v2' : 'v1',
  };
}

/** The record as its run begins: it may have been made the evening before. */
export const startActivity = (activity: RecordedActivity, startTimestamp: number): RecordedActivity => ({
  ...activity,
  name: getRunDayFromActivityRecord(activity)?.runTitle || generateActivityName({ startTimestamp }),
  tzOffset: getTZOffset(new Date(startTimestamp)),
  summary: { ...activity.summary, startTimestamp },
});
