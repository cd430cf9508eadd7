import { useState } from 'react';

import { LockedTypeV3 } from '@/api/enums';
import { strings } from '@/text';
import { AppAlertModalV2, AppAlertType } from '@/ui/AppAlertModalV2';

import { LockedModal } from '../plan/lockedWeek/LockedModal';
import type { DescribedDay } from './describeDay';
import type { FullPlanDay } from './usePlanDay';

type Alert = 'limit' | 'skipped' | 'locked' | 'unskip';

/** Spread `alerts` on `DayAlerts`. */
export function useDayAlerts(described: DescribedDay<FullPlanDay>) {
  const [open, setOpen] = useState<Alert>();
  const { lock, runner, isSkipped } = described;

  const explainDisabled = () => {
    if (lock?.lockedType && lock.lockedType !== LockedTypeV3.NotLocked) setOpen('locked');
    else if (runner?.limits?.workoutsCompleted) setOpen('limit');
    else if (isSkipped) setOpen('skipped');
  };

  return {
    explainDisabled,
    askToUnskip: () => setOpen('unskip'),
    alerts: { described, open, onClose: () => setOpen(undefined) },
  };
}

type DayAlertsProps = ReturnType<typeof useDayAlerts>['alerts'] & { onUnskip?: () => void };

/** Says why something can't be done on a day, and asks before a skip is taken back. */
export function DayAlerts({ described: { lock, week, order }, open, onClose, onUnskip }: DayAlertsProps) {
  const texts = strings.trainDayDetailScreen;
  const { close, cancel } = strings.common;
  const unskip = () => {
    onUnskip?.();
    onClose();
  };
  return (
    <>
      <AppAlertModalV2
        isOpen={open === 'limit'}
        onClose={onClose}
        hideCloseBtn
        type={AppAlertType.WARNING}
        title={texts.limitErrorTitle}
        message={texts.limitErrorMessage}
        confirmBtn={{ text: close, onPress: onClose, trackingEvent: { name: 'Close Record Workout User Limit Modal' } }}
      />
      <AppAlertModalV2
        isOpen={open === 'skipped'}
        onClose={onClose}
        hideCloseBtn
        type={AppAlertType.WARNING}
        title={texts.skippedWorkoutWarningTitle}
        message={texts.skippedWorkoutWarningMessage}
        confirmBtn={{ text: close, onPress: onClose, trackingEvent: { name: 'Close Workout Skipped Warning Modal' } }}
      />
      <AppAlertModalV2
        isOpen={open === 'unskip'}
        onClose={onClose}
        hideCloseBtn
        type={AppAlertType.INFO}
        title={texts.unskipWorkoutModalTitle}
        message={texts.unskipWorkoutModalConfirmation}
        confirmBtn={{ text: texts.unskipBtn, onPress: unskip }}
        secondaryBtn={{ text: cancel }}
      />
      <LockedModal
        lockedModalObject={{ showModal: open === 'locked', locked: lock, weekId: week.id }}
        onClose={onClose}
        activeWeekIndex={order?.plan?.activeWeekIndex ?? 0}
      />
    </>
  );
}
