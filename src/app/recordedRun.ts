import { Intensity, SpeedDesc } from '@/api/enums';
import { simulatedDevice } from '@/platform/simulator';
import { getRunDayFromActivityRecord, type RecordedDay } from '@/running/recording/metadata';
import { flattenWorkoutSteps } from '@/running/workout/steps';
import {
  getNumberFromMkkvStorage,
  getObjectFromMkkvStorage,
  getStringFromMkkvStorage,
  RECORD_ACTIVITY,
  RECORD_ACTIVITY_STATUS,
  RECORD_CURRENT_STEP_INDEX,
} from '@/services/store';

/** In m/s. */
const USUAL_EASY = 3;
const REST = 1.5;
/** For fast steps that are told by effort: this many times the easy speed. */
const FAST = 1.25;

/** Nothing in a free run. Rests are walked, and what comes after the last step is easy running. */
function plannedSpeed(day: RecordedDay | undefined, index: number): number | null {
  if (!day) return null;
  const step = flattenWorkoutSteps(day.outdoor?.stepsV2 ?? [], false, true)[index];
  const easy = day.treadmill?.assumedSpeedAfterWorkoutComplete ?? USUAL_EASY;
  if (step?.intensity === Intensity.Rest) return REST;
  return step?.paces?.average?.mps ?? (step?.speedDesc === SpeedDesc.Fast ? FAST * easy : easy);
}

/** The simulated runner looks at the phone: tells how the recorded run stands, and the pace of the step it has come to. */
export function tellRecordedRun(): void {
  const day = getRunDayFromActivityRecord(getObjectFromMkkvStorage(RECORD_ACTIVITY));
  const speed = plannedSpeed(day, getNumberFromMkkvStorage(RECORD_CURRENT_STEP_INDEX) ?? 0);
  const status = getStringFromMkkvStorage(RECORD_ACTIVITY_STATUS) ?? 'inactive';
  simulatedDevice.location.record({ pace: speed && 1000 / speed, status });
}
