import type { Shoe } from '@/api';
import type { ActivityType, RunType, UnitOfMeasurementV2 } from '@/api/enums';
import { clock } from '@/platform/clock';
import { ONE_HOUR_MS } from '@/text/time';

import { generateActivityName } from '../recording/names';
import { DUMMY_SHOE } from '../shoes/shoe';
import type { FlattenedStep } from '../workout/steps';
import { cumulativeLapDifferences, lapDistanceDifferFromTotal, type ManualActivityLap } from './manualLaps';

/** An activity that is being entered by hand. */
export interface ManualActivityForm {
  activityType: ActivityType;
  runType?: RunType;
  /** A run without a run type. */
  custom?: boolean;
  /** Only its day counts. */
  date: Date;
  /** Only its time of day counts. */
  time: Date;
  /** Metres. */
  distance: number;
  /** Seconds. */
  duration: number;
  /** Metres per second; follows distance and duration. */
  speed: number;
  laps: ManualActivityLap[];
  uom: UnitOfMeasurementV2;
  name: string;
  /** Follows the start and the type. */
  placeholderName: string;
  description: string;
  privateNote: string;
  shoe: Shoe;
  /** The planned run's steps, as the laps' targets. */
  flattenedSteps?: FlattenedStep[];
  /** The planned or one-off workout that the activity belongs to. */
  workoutId?: string;
}

export function startOfActivity({ date, time }: Pick<ManualActivityForm, 'date' | 'time'>): Date {
  const start = new Date(date);
  start.setHours(time.getHours(), time.getMinutes(), time.getSeconds(), 0);
  return start;
}

/** Day and time of one moment: shortly after midnight, an activity that has just ended began yesterday. */
export function startedAgo(ms: number) {
  const start = new Date(clock.now() - ms);
  return { date: start, time: start };
}

/** Every change passes through here, so that no screen ever sees a form at odds with itself. */
export function withDerivedFields(given: ManualActivityForm): ManualActivityForm {
  const isRun = given.activityType === 'RUN' || given.activityType === 'INDOOR_RUN';
  const form = isRun ? given : { ...given, runType: undefined, custom: false, laps: [], distance: 0 };
  return {
    ...form,
    speed: form.duration > 0 ? form.distance / form.duration : 0,
    placeholderName: generateActivityName({
      startTimestamp: startOfActivity(form).getTime(),
      activityType: form.activityType,
    }),
  };
}

export const newManualActivity = (fields?: Partial<ManualActivityForm>): ManualActivityForm =>
  withDerivedFields({
    activityType: 'RUN',
    ...startedAgo(ONE_HOUR_MS),
    distance: 0,
    duration: 0,
    speed: 0,
    laps: [],
    uom: 'KILOMETERS',
    name: '',
    placeholderName: '',
    description: '',
    privateNote: '',
    shoe: DUMMY_SHOE,
    ...fields,
  });

export function checkLaps(form: Pick<ManualActivityForm, 'laps' | 'distance' | 'duration'>) {
  const differences = cumulativeLapDifferences(form);
  return {
    differentLapsDistance: lapDistanceDifferFromTotal({ difference: differences.distance }),
    differentLapsDuration: differences.duration !== 0,
    validLaps: form.laps.every(({ distance, totalTime }) => distance > 0 && totalTime > 0),
  };
}
