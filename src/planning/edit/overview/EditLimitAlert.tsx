import { openContactUsLink } from '@/services/links';
import { strings } from '@/text';
import { AppAlertModalV2, AppAlertType } from '@/ui/AppAlertModalV2';

interface EditLimitAlertProps {
  isOpen: boolean;
  /** The plan is over; otherwise it has been changed too often. */
  isTimeLimit: boolean;
  onClose: () => void;
}

/** Says why a setting doesn't open. */
export function EditLimitAlert({ isTimeLimit, ...alert }: EditLimitAlertProps) {
  const { editLimitMessage, timeLimitMessage, contactUsBtn } = strings.orderStatusScreen;
  const contact = {
    text: contactUsBtn,
    onPress: openContactUsLink,
    trackingEvent: { name: 'Edit Limit Contact Us Pressed' },
  };
  return (
    <AppAlertModalV2
      {...alert}
      type={AppAlertType.ERROR}
      title={strings.common.errorTitle}
      message={isTimeLimit ? timeLimitMessage : editLimitMessage}
      confirmBtn={isTimeLimit ? undefined : contact}
    />
  );
}
