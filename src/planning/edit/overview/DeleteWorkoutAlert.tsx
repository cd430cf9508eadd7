import { ErrorMessage } from '@/running/questions/ErrorMessage';
import { strings } from '@/text';
import { capitalise } from '@/text/words';
import { AppAlertModalV2 } from '@/ui/AppAlertModalV2';

import type { WorkoutDeletion } from './useWorkoutDeletion';
import { WORKOUT_KINDS } from './workoutKinds';

export function DeleteWorkoutAlert({ kind, isOpen, isBusy, hasFailed, confirm, close }: WorkoutDeletion) {
  const { title, message, button } = WORKOUT_KINDS[kind].deletion;
  const word = capitalise(kind);
  return (
    <AppAlertModalV2
      isOpen={isOpen}
      onClose={close}
      title={title}
      message={message}
      confirmBtn={{
        text: button,
        type: 'errorOutline',
        loading: isBusy,
        onPress: confirm,
        trackingEvent: { name: `Delete ${word} Confirm Pressed` },
      }}
      secondaryBtn={{
        text: strings.planEditOverview.notNowBtn,
        disabled: isBusy,
        trackingEvent: { name: `Delete ${word} Not Now Pressed` },
      }}
    >
      <ErrorMessage error={hasFailed} />
    </AppAlertModalV2>
  );
}
