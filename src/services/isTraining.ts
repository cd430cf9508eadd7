import { isInSession, navigationRef } from './navigation';
import { isRecorderBusy, isSessionStored } from './recordingStatus';

/** Right after the start, the screens of a session that was cut short aren't back yet. */
export const isSessionOpen = (): boolean => isInSession() || (isSessionStored() && !navigationRef.isReady());

/** A run is being recorded, or a session is open: the runner must not be taken away from it. */
export const isTraining = (): boolean => isRecorderBusy() || isSessionOpen();
