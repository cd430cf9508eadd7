import type { ActivityType } from '@/api/enums';
import { TrackingEventType } from '@/services/analytics';
import { strings } from '@/text';
import { AppAlertModalV2, AppAlertType } from '@/ui/AppAlertModalV2';

import { recordActivityResultScreenTestIDs } from './testIDs';

interface DiscardWorkoutModalProps {
  isOpen: boolean;
  activityType: ActivityType;
  onDiscard(): void;
  onClose(): void;
}

/** Asks once more before a finished workout is thrown away. */
export function DiscardWorkoutModal({ isOpen, activityType, onDiscard, onClose }: DiscardWorkoutModalProps) {
  const { title, message, confirm, cancel } = strings.recordActivity.save.discardModal;
  return (
    <AppAlertModalV2
      isOpen={isOpen}
      onClose={onClose}
      type={AppAlertType.ERROR}
      title={title}
      message={message}
      confirmBtn={{
        text: confirm,
        type: 'errorOutline',
        onPress: onDiscard,
        trackingEvent: {
          name: 'Discard Activity Pressed',
          type: TrackingEventType.EVENT,
          properties: { activityType },
        },
      }}
      secondaryBtn={{ text: cancel, onPress: onClose }}
      testID={recordActivityResultScreenTestIDs.discardModal}
    />
  );
}
