import { useState } from 'react';

import type { ActivityType } from '@/api/enums';
import { TrackingEventType } from '@/services/analytics';
import { strings } from '@/text';
import { AppAlertModalV2, AppAlertType } from '@/ui/AppAlertModalV2';
import { AppButton } from '@/ui/AppButton';

import { recordActivityResultScreenTestIDs as testIDs } from './testIDs';

const { discardActivity, discardModal } = strings.recordActivity.save;

interface DiscardWorkoutProps {
  activityType: ActivityType;
  disabled: boolean;
  onDiscard(): void;
}

/** The button that throws a finished workout away, after asking once more. */
export function DiscardWorkout({ activityType, disabled, onDiscard }: DiscardWorkoutProps) {
  const [isAsking, setIsAsking] = useState(false);
  return (
    <>
      <AppButton
        type="errorOutline"
        disabled={disabled}
        onPress={() => setIsAsking(true)}
        testID={testIDs.button.discardButton}
      >
        {discardActivity}
      </AppButton>
      <DiscardQuestion
        isOpen={isAsking}
        activityType={activityType}
        onClose={() => setIsAsking(false)}
        onDiscard={onDiscard}
      />
    </>
  );
}

interface DiscardQuestionProps extends Omit<DiscardWorkoutProps, 'disabled'> {
  isOpen: boolean;
  onClose(): void;
}

export const DiscardQuestion = ({ isOpen, activityType, onClose, onDiscard }: DiscardQuestionProps) => (
  <AppAlertModalV2
    isOpen={isOpen}
    onClose={onClose}
    type={AppAlertType.ERROR}
    title={discardModal.title}
    message={discardModal.message}
    confirmBtn={{
      text: discardModal.confirm,
      type: 'errorOutline',
      next: onDiscard,
      trackingEvent: {
        name: 'Discard Activity Pressed',
        type: TrackingEventType.EVENT,
        properties: { activityType },
      },
    }}
    secondaryBtn={{ text: discardModal.cancel }}
    testID={testIDs.discardModal}
  />
);
