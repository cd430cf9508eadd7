import { useState } from 'react';

import { openContactUsLink } from '@/services/links';
import { strings } from '@/text';
import { AppAlertModalV2, AppAlertType } from '@/ui/AppAlertModalV2';

/** Too many edits, or a plan that is over. */
export type PlanUpdateLimit = 'edit' | 'time';

interface LimitAlertProps {
  limit: PlanUpdateLimit;
  /** Only over the screen's own content. */
  isHidden: boolean;
}

/** Says why the server refused a change of the plan. */
export function LimitAlert({ limit, isHidden }: LimitAlertProps) {
  const [isOpen, setIsOpen] = useState(true);
  const { editLimitMessage, timeLimitMessage, contactUsBtn } = strings.orderStatusScreen;
  const isEdit = limit === 'edit';
  return (
    <AppAlertModalV2
      isOpen={isOpen && !isHidden}
      onClose={() => setIsOpen(false)}
      type={AppAlertType.INFO}
      showIcon
      message={isEdit ? editLimitMessage : timeLimitMessage}
      confirmBtn={{
        text: isEdit ? contactUsBtn : '',
        onPress: openContactUsLink,
        trackingEvent: { name: 'Edit/Time Limit Contact Us Pressed', properties: { limitType: limit } },
      }}
    />
  );
}
