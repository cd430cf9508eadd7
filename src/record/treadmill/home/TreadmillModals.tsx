import type { Shoe } from '@/api';
import { clock } from '@/platform/clock';
import { useTimeout } from '@/services/hooks/useTimeout';
import { strings } from '@/text';
import { AppAlertModalV2, AppAlertType } from '@/ui/AppAlertModalV2';

import { BLEErrorModal } from '../../ble/BLEErrorModal';
import { errorMessages } from '../../ble/errors';
import { FailedStopAlert } from '../../ble/FailedStopAlert';
import { TreadmillErrorModal } from '../../ble/TreadmillErrorModal';
import { TreadmillListModal } from '../../ble/TreadmillListModal';
import { TreadmillSafetyKeyModal } from '../../ble/TreadmillSafetyKeyModal';
import { useBLE, useBLEModule } from '../../BLEProvider';
import { ActiveShoeModal } from '../../components/ActiveShoeChoice';
import { useRecordTreadmillActivity } from '../../RecordTreadmillActivityProvider';
import { recordTreadmillHomeScreenTestIDs as testIDs } from '../testIDs';
import type { TreadmillModal } from './useTreadmillModal';

interface TreadmillModalsProps {
  modal: TreadmillModal;
  shoe?: Shoe | null;
  isUpgrading: boolean;
  onAcknowledge(): void;
  onUpgrade(): void;
  onBack(): void;
}

/** The message stays while its modal fades out. */
const CLEAR_ERROR_AFTER_MS = 500;
const WARNING = { type: AppAlertType.WARNING, hideCloseBtn: true } as const;

export function TreadmillModals({ modal, shoe, isUpgrading, onAcknowledge, onUpgrade, onBack }: TreadmillModalsProps) {
  const { state, close } = modal;
  const { setDevice, resume, resumeWithDevice, acknowledgeLoss, stop } = useRecordTreadmillActivity(
    ({ setDevice, resume, resumeWithDevice, acknowledgeLoss, stop }) => ({
      setDevice,
      resume,
      resumeWithDevice,
      acknowledgeLoss,
      stop,
    }),
  );
  const ble = useBLEModule();
  const error = useBLE((value) => value.error);
  const clearTimerRef = useTimeout();
  const {
    treadmillDeviceList,
    connectedTreadmillDisclaimerModal,
    disclaimerModal,
    upgradePlanModal,
    notCompatibleModal,
    treadmillErrorModal,
  } = strings.recordTreadmillActivity;

  function closeError() {
    close();
    clock.clearTimeout(clearTimerRef.current);
    // A newer one hasn't been read yet.
    clearTimerRef.current = clock.setTimeout(
      () => ble.read().error === error && ble.clearError(),
      CLEAR_ERROR_AFTER_MS,
    );
  }

  function closeLoss() {
    acknowledgeLoss();
    closeError();
  }

  async function tryAgain() {
    ble.clearError();
    await resumeWithDevice();
    modal.replaceWith(ble.read().error ? 'BLE_ERROR' : 'NONE');
  }

  function continueWithout() {
    // Also one that was reconnected meanwhile: its belt must not speed up.
    setDevice(null);
    closeLoss();
    void resume();
  }

  return (
    <>
      <TreadmillListModal
        isOpen={state === 'TREADMILL_LIST'}
        onClose={close}
        confirmBtn={{ text: treadmillDeviceList.confirm, onPress: close }}
        deviceConnected={setDevice}
      />
      <AppAlertModalV2
        {...WARNING}
        isOpen={state === 'CONNECTED_TM_DISCLAIMER'}
        onClose={close}
        title={connectedTreadmillDisclaimerModal.title}
        message={connectedTreadmillDisclaimerModal.message}
        confirmBtn={{ text: connectedTreadmillDisclaimerModal.confirm, onPress: close }}
        testID={testIDs.connectedTreadmillDisclaimerModal}
      />
      <AppAlertModalV2
        {...WARNING}
        isOpen={state === 'DISCLAIMER'}
        onClose={close}
        title={disclaimerModal.title}
        message={disclaimerModal.message}
        confirmBtn={{ text: disclaimerModal.confirm, onPress: onAcknowledge }}
        testID={testIDs.disclaimerModal}
      />
      <AppAlertModalV2
        {...WARNING}
        isOpen={state === 'PLAN_UPGRADE'}
        title={upgradePlanModal.title}
        message={upgradePlanModal.message}
        confirmBtn={{ text: upgradePlanModal.confirm, onPress: onUpgrade, loading: isUpgrading }}
        secondaryBtn={{ text: upgradePlanModal.secondary, onPress: onBack }}
        testID={testIDs.upgradePlanModal}
      />
      <TreadmillSafetyKeyModal isOpen={state === 'SAFETY_KEY'} onConfirm={() => void stop()} />
      <TreadmillErrorModal
        isOpen={state === 'TREADMILL_ERROR'}
        message={`${errorMessages.deviceDisconnected} ${errorMessages.beltMayBeMoving}`}
        onClose={closeLoss}
        deviceConnected={setDevice}
        onTryAgain={() => void tryAgain()}
        onConnectAnother={continueWithout}
      />
      <BLEErrorModal
        isOpen={state === 'BLE_ERROR'}
        message={error?.message || errorMessages.unknown}
        onClose={closeError}
        confirmBtn={{ text: treadmillErrorModal.confirm, onPress: closeError }}
        testID={testIDs.bleErrorModal}
      />
      <AppAlertModalV2
        type={AppAlertType.ERROR}
        hideCloseBtn
        opensByItself
        isOpen={state === 'TREADMILL_NOT_COMPATIBLE'}
        title={notCompatibleModal.title}
        message={notCompatibleModal.message}
        confirmBtn={{ text: notCompatibleModal.primaryBtn, onPress: () => setDevice(null) }}
        secondaryBtn={{ text: notCompatibleModal.secondaryBtn, onPress: () => void stop() }}
      />
      <FailedStopAlert />
      <ActiveShoeModal isOpen={state === 'SHOE_SELECTION'} onClose={close} activeShoe={shoe} />
    </>
  );
}
