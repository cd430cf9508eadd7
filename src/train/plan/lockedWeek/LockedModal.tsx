import type { LockedV3 } from '@/api';
import { AppAlertModalV2 } from '@/ui/AppAlertModalV2';
import { useTheme } from '@/ui/theme';

import {
  getLockedModalConfirmButtonType,
  getLockedModalConfirmText,
  getLockedModalIcon,
  getLockedModalSecondaryText,
  getLockedModalSubTitle,
  getLockedModalTitle,
  isSkippable,
} from './parts';
import { useSkipToWeek } from './useSkipToWeek';

export interface LockedModalObject {
  showModal: boolean;
  /** Of the week or workout that the runner tried to complete or open. */
  locked?: Partial<Pick<LockedV3, 'isLocked' | 'lockedType' | 'unlockedInDays'>> | null;
  /** Of a workout: the week it is in. */
  weekId?: string;
}

interface LockedModalProps {
  lockedModalObject: LockedModalObject;
  onClose: () => void;
  /** Counted from 0. */
  activeWeekIndex?: number;
}

/** Says why a week or workout is locked, and lets the runner skip ahead where that is possible. */
export function LockedModal({ lockedModalObject, onClose, activeWeekIndex }: LockedModalProps) {
  const theme = useTheme();
  const { skipToWeek, isSkipping: loading } = useSkipToWeek();
  const { showModal, locked, weekId } = lockedModalObject;
  const lockedType = locked?.lockedType;

  const skipAhead = async () => {
    if (weekId && isSkippable(lockedType)) await skipToWeek(weekId);
    onClose();
  };

  const properties = { lockedType };
  return (
    <AppAlertModalV2
      isOpen={showModal}
      onClose={onClose}
      title={getLockedModalTitle(lockedType)}
      message={getLockedModalSubTitle({ lockedType, unlockedInDays: locked?.unlockedInDays, activeWeekIndex })}
      customIcon={getLockedModalIcon(theme, lockedType)}
      confirmBtn={{
        text: getLockedModalConfirmText(lockedType),
        type: getLockedModalConfirmButtonType(lockedType),
        onPress: skipAhead,
        loading,
        trackingEvent: { name: 'Locked Modal Confirm Pressed', properties },
      }}
      secondaryBtn={{
        text: getLockedModalSecondaryText(lockedType),
        disabled: loading,
        trackingEvent: { name: 'Locked Modal Secondary Pressed', properties },
      }}
    />
  );
}
