import { strings } from '@/text';
import { AppAlertModalV2 } from '@/ui/AppAlertModalV2';
import type { AppAlertModalV2Props } from '@/ui/AppAlertModalV2/types';

import { useBLE } from '../BLEProvider';
import { DeviceChoice, useScanWhile } from './DeviceChoice';
import type { BLEDevice } from './types';

interface TreadmillListModalProps extends Pick<
  AppAlertModalV2Props,
  'isOpen' | 'onClose' | 'hideCloseBtn' | 'confirmBtn'
> {
  deviceConnected(device: BLEDevice): void;
}

/** Where the runner picks a treadmill. */
export function TreadmillListModal({ deviceConnected, ...alert }: TreadmillListModalProps) {
  const { connect, error } = useBLE(({ connect, error }) => ({ connect, error }));
  useScanWhile(alert.isOpen);

  async function choose(device: BLEDevice) {
    if (await connect(device)) deviceConnected(device);
  }

  return (
    <AppAlertModalV2 {...alert} title={strings.recordTreadmillActivity.treadmillDeviceList.title}>
      <DeviceChoice onDeviceSelected={choose} failure={error?.message} isSearching={!error} />
    </AppAlertModalV2>
  );
}
