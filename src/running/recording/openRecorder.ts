import { navigateTo } from '@/services/navigation';
import { getActivityType, isActivityInProgress } from '@/services/recordingStatus';
import {
  ROUTE_RECORD_HOME,
  ROUTE_RECORD_PERMISSIONS,
  ROUTE_RECORD_STACK,
  ROUTE_RECORD_TREADMILL_HOME,
} from '@/services/routes';
import { triggerFeedback } from '@/ui/feedback';
import type { SoundName } from '@/ui/feedback/sounds';

import { RecordOption } from './model';
import { checkGeolocationPermissions } from './permissions';

/**
 * Opens the outdoor or the treadmill recorder, or first the screen that asks for what it needs. A free run has no day.
 * During a run it opens that run's, whichever was chosen.
 */
export async function openRecorder(
  navigation: Parameters<typeof navigateTo>[0],
  option: RecordOption,
  params: { dayId?: string } = {},
  sound?: SoundName,
): Promise<void> {
  const isIndoor = isActivityInProgress() ? getActivityType() === 'INDOOR_RUN' : option === RecordOption.INDOOR;
  const isAllowed = await checkGeolocationPermissions();
  void triggerFeedback({ sound });
  navigateTo(
    navigation,
    ROUTE_RECORD_STACK,
    isAllowed
      ? { screen: isIndoor ? ROUTE_RECORD_TREADMILL_HOME : ROUTE_RECORD_HOME, params }
      : { screen: ROUTE_RECORD_PERMISSIONS, params: isIndoor ? { ...params, treadmill: true } : params },
  );
}
