import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';

import { logger } from '@/services/logger';
import { createSelectorContext } from '@/services/selectorContext';
import { onSignOut } from '@/services/signOut';

import { createBLE, NO_BLUETOOTH } from './ble/ble';
import type { BLE, BLEValue } from './ble/types';

const [, useBLE, BLESource] = createSelectorContext<BLEValue>('BLE', NO_BLUETOOTH);
const BLEModule = createContext<BLE | null>(null);

export { useBLE };

/** For the recorder, which lives outside React. It stays the same object for as long as the app runs. */
export function useBLEModule(): BLE {
  const ble = useContext(BLEModule);
  if (!ble) throw new Error('BLE is read outside its provider');
  return ble;
}

/** The Bluetooth link to a treadmill. Its value changes with every report of the machine: select single fields. */
export function BLEProvider({ children }: { children: ReactNode }) {
  const [ble] = useState(createBLE);

  useEffect(() => {
    logger.info('ROT: Init BLE hook.');
    const forgetSignOut = onSignOut('Bluetooth', () => {
      ble.release();
      ble.clearLogs();
    });
    return () => {
      forgetSignOut();
      ble.release();
    };
  }, [ble]);

  return (
    <BLEModule value={ble}>
      <BLESource value={ble}>{children}</BLESource>
    </BLEModule>
  );
}
