import { createListeners } from '@/platform/listeners';
import { logger } from '@/services/logger';

import type { DeviceListenerEventType } from './protocol';
import type { TreadmillReport } from './treadmillData';
import { type BLEDevice, type BLEFields, BLEState, type DeviceData } from './types';

export const FIRST_FIELDS: BLEFields = {
  state: BLEState.SETUP,
  error: null,
  lastConnectedDevice: null,
  isConnected: false,
  connectableDevices: new Map(),
  deviceData: null,
  stopError: null,
};

export type Hub = ReturnType<typeof createHub>;

/** What Bluetooth knows, and who listens. It is there from the app's start; the code that fills it is loaded later. */
export function createHub() {
  let fields = FIRST_FIELDS;
  const changes = createListeners();
  const logs: string[] = [];
  const rawLogs: string[] = [];

  function set(change: Partial<BLEFields>) {
    fields = { ...fields, ...change };
    changes.tell();
  }

  return {
    fields: () => fields,
    set,
    setDeviceData: (change: DeviceData) => set({ deviceData: { ...fields.deviceData, ...change } }),
    changes,
    reports: createListeners<[TreadmillReport]>(),
    statuses: createListeners<[DeviceListenerEventType]>(),
    targetSpeeds: createListeners<[number]>(),
    disconnections: createListeners<[BLEDevice]>(),
    logs,
    rawLogs,
    log(message: string) {
      logs.push(`BLE: ${message}`);
      logger.info(`BLE: ${message}`);
    },
  };
}
