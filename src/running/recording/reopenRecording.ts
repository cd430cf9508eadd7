import { getActivityType } from '@/services/recordingStatus';

import { RecordOption } from './model';
import { openRecorder } from './openRecorder';

/** Leads back to the recording in progress, whichever recorder holds it. Does nothing when there is none. */
export async function reopenRecording(navigation: Parameters<typeof openRecorder>[0]): Promise<void> {
  const type = getActivityType();
  if (type === 'RUN') await openRecorder(navigation, RecordOption.OUTDOOR);
  if (type === 'INDOOR_RUN') await openRecorder(navigation, RecordOption.INDOOR);
}
