import type { ActivityType } from '@/api/enums';
import { TrackingEventType } from '@/services/analytics';
import { strings } from '@/text';
import { AppButton, type AppButtonProps } from '@/ui/AppButton';
import { useAfterTyping } from '@/ui/AppTextInput/useAfterTyping';

import { recordActivityResultScreenTestIDs } from './testIDs';

interface SaveActivityButtonProps extends Pick<AppButtonProps, 'disabled' | 'loading'> {
  onPress(): void;
  activityType: ActivityType;
  /** Of one that the phone has recorded. */
  activityId?: string;
}

export const SaveActivityButton = ({ activityType, activityId, onPress, ...button }: SaveActivityButtonProps) => (
  <AppButton
    {...button}
    onPress={useAfterTyping(onPress)}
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
