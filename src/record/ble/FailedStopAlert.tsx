import { useEffect } from 'react';

import { strings } from '@/text';
import { Toast } from '@/ui/Toast';

import { useBLE } from '../BLEProvider';
import { BLEErrorModal } from './BLEErrorModal';

/** The machine didn't take its STOP, so the belt may still be moving. Only its own button closes it. */
export function FailedStopAlert() {
  const { stopError, clearStopError, clearError } = useBLE(({ stopError, clearStopError, clearError }) => ({
    stopError,
    clearStopError,
    clearError,
  }));
  const { sendCommand, beltMayBeMoving } = strings.bluetooth.errors;

  useEffect(() => {
    if (stopError) Toast.hide();
  }, [stopError]);

  function close() {
    clearStopError();
    clearError();
  }

  return (
    <BLEErrorModal
      isOpen={!!stopError}
      message={`${sendCommand} ${beltMayBeMoving}`}
      hideCloseBtn
      opensByItself
      confirmBtn={{ text: strings.recordTreadmillActivity.treadmillErrorModal.confirm, onPress: close }}
      testID="ble-error-modal"
    />
  );
}
