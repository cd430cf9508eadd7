import { isInSession } from './navigation';
import { isRecorderBusy } from './recordingStatus';

/** A run is being recorded, or a session is open: the runner must not be taken away from it. */
export const isTraining = (): boolean => isRecorderBusy() || isInSession();
