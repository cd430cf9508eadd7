import { strings } from '@/text';
import { AppAlertModalV2, AppAlertType } from '@/ui/AppAlertModalV2';

interface UnsavedChangesAlertProps {
  isOpen: boolean;
  onClose: () => void;
  onLeave: () => void;
}

/** Asks before moves are lost. */
export function UnsavedChangesAlert({ isOpen, onClose, onLeave }: UnsavedChangesAlertProps) {
  const { title, message, confirmBtn, secondaryBtn } = strings.trainWeekEditScreen.saveAlert;
  return (
    <AppAlertModalV2
      isOpen={isOpen}
      onClose={onClose}
      type={AppAlertType.WARNING}
      title={title}
      message={message}
      confirmBtn={{ text: confirmBtn, next: onLeave }}
      secondaryBtn={{ text: secondaryBtn, onPress: onClose }}
    />
  );
}
