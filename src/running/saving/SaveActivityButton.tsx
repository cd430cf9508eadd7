import type { ActivityType } from '@/api/enums';
import { TrackingEventType } from '@/services/analytics';
import { strings } from '@/text';
import { AppButton, type AppButtonProps } from '@/ui/AppButton';

import { recordActivityResultScreenTestIDs } from './testIDs';

interface SaveActivityButtonProps extends Pick<AppButtonProps, 'disabled' | 'loading' | 'onPress'> {
  activityType: ActivityType;
  /** Of one that the phone has recorded. */
  activityId?: string;
}

export const SaveActivityButton = ({ activityType, activityId, ...button }: SaveActivityButtonProps) => (
  <AppButton
    {...button}
    type="action"
    trackingEvent={{
      name: 'Save Activity Pressed',
      type: TrackingEventType.EVENT,
      properties: { activityType, ...(activityId && { activityId }) },
    }}
    testID={recordActivityResultScreenTestIDs.button.saveButton}
  >
    {strings.recordActivity.save.saveActivity}
  </AppButton>
);
