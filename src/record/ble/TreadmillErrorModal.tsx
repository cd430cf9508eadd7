import { useRef, useState } from 'react';

import { strings } from '@/text';
import { AppAlertModalV2, AppAlertType } from '@/ui/AppAlertModalV2';
import type { AppAlertModalV2Props } from '@/ui/AppAlertModalV2/types';

import { useBLE } from '../BLEProvider';
import { DeviceChoice, useScanWhile } from './DeviceChoice';
import { errorMessages } from './errors';
import type { BLEDevice } from './types';

interface TreadmillErrorModalProps extends Pick<
  AppAlertModalV2Props,
  'isOpen' | 'message' | 'onClose' | 'hideCloseBtn'
> {
  /** "Resume", with the machine that was connected here. */
  onTryAgain(): void;
  /** The run goes on without a machine. */
  onConnectAnother(): void;
  deviceConnected(device: BLEDevice): void;
}

const texts = strings.recordTreadmillActivity;

/** The machine has dropped out in the middle of a run. */
export function TreadmillErrorModal({
  onTryAgain,
  onConnectAnother,
  deviceConnected,
  ...alert
}: TreadmillErrorModalProps) {
  const { isOpen } = alert;
  const { connect, connectedId, refusal } = useBLE(({ connect, isConnected, lastConnectedDevice, error }) => ({
    connect,
    connectedId: isConnected ? lastConnectedDevice?.id : undefined,
    // Somebody else runs on the machine that was chosen.
    refusal: error?.name === 'BLERunningError' ? error.message : undefined,
  }));
  const [chosenId, setChosenId] = useState<string | null>(null);
  const latestChoice = useRef<BLEDevice>(undefined);
  const [hasFailed, setHasFailed] = useState(false);
  const [failures, setFailures] = useState(0);
  const [isBusy, setIsBusy] = useState(false);
  const [wasOpen, setWasOpen] = useState(isOpen);
  if (isOpen !== wasOpen) {
    setWasOpen(isOpen);
    if (isOpen) {
      setChosenId(null);
      setIsBusy(false);
    }
  }
  // A link that is lost again while the alert is open leaves nothing to resume with.
  const canResume = chosenId === connectedId;
  if (isBusy && !canResume) setIsBusy(false);
  // The right machine may not have been found yet, and this list can't be opened again.
  useScanWhile(isOpen, `${failures} ${refusal}`);

  async function choose(device: BLEDevice) {
    latestChoice.current = device;
    if (await connect(device)) {
      setChosenId(device.id);
      deviceConnected(device);
    } else if (latestChoice.current === device) {
      setHasFailed(true);
      setFailures((count) => count + 1);
    }
  }

  function resume() {
    setHasFailed(false);
    setIsBusy(true);
    onTryAgain();
  }

  return (
    <AppAlertModalV2
      {...alert}
      // Closing it gives the machine up.
      staysOpen
      opensByItself
      type={AppAlertType.ERROR}
      title={texts.treadmillErrorTitle}
      confirmBtn={{ text: texts.deviceErrorModal.confirm, disabled: !canResume, loading: isBusy, onPress: resume }}
      secondaryBtn={{ text: texts.deviceErrorModal.secondary, onPress: onConnectAnother }}
    >
      <DeviceChoice onDeviceSelected={choose} failure={hasFailed ? errorMessages.connectError : refusal} isSearching />
    </AppAlertModalV2>
  );
}
