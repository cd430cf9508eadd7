import { trainWeekEditScreen } from '@/text/table/trainWeekEditScreen';
import { AppAlertModalV2, AppAlertType } from '@/ui/AppAlertModalV2';

import type { useLeaveQuestion } from './useLeaveQuestion';

export { useLeaveQuestion } from './useLeaveQuestion';

/** The question of `useLeaveQuestion` about anything that is saved by a button. */
export function UnsavedChangesAlert({ isOpen, onClose, onLeave }: ReturnType<typeof useLeaveQuestion>['question']) {
  const { title, message, confirmBtn, secondaryBtn } = trainWeekEditScreen.saveAlert;
  return (
    <AppAlertModalV2
      isOpen={isOpen}
      onClose={onClose}
      type={AppAlertType.WARNING}
      title={title}
      message={message}
      confirmBtn={{ text: confirmBtn, next: onLeave }}
      secondaryBtn={{ text: secondaryBtn }}
    />
  );
}
