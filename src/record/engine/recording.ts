import { type ActivityEvent, type ActivityLap, ActivityStatus, type RecordedActivity } from '@/running/recording/model';
import type { FlattenedStep } from '@/running/workout/steps';
import { getStringFromMkkvStorage, USER_ID } from '@/services/store';

/** Where a run stands, apart from its lists. Small enough to be stored whole at every change. */
export interface Progress {
  status: ActivityStatus;
  /** The user whose run it is. */
  owner?: string;
  currentStepIndex: number;
}

/** One recording of either recorder, from its set-up until it is discarded. */
export interface Recording extends Progress {
  /** Its lists and its summary are filled when the run stops. */
  activity: RecordedActivity;
  flatSteps: FlattenedStep[];
  /** Replaced when they change, like the events. */
  laps: ActivityLap[];
  events: ActivityEvent[];
}

/** What a run is set up with. */
export const newRecording = () => ({
  status: ActivityStatus.INACTIVE,
  owner: getStringFromMkkvStorage(USER_ID),
  currentStepIndex: 0,
  waypoints: [],
  laps: [],
  events: [],
});

/** Nothing in a free run, and after the last step. */
export const currentStep = (run: Recording): FlattenedStep | undefined => run.flatSteps[run.currentStepIndex];

export const belongsToAnother = ({ owner }: Recording): boolean =>
  !!owner && owner !== getStringFromMkkvStorage(USER_ID);
