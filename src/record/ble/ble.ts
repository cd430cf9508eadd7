import { onDemand } from '@/services/onDemand';

import type { Engine } from './engine';
import { createHub, FIRST_FIELDS } from './hub';
import type { BLE, BLEOperations, BLEValue } from './types';

const code = onDemand(() => import('./engine'));

type Name = keyof BLEOperations;

function operationsOf(make: (name: Name) => (...args: never[]) => unknown): BLEOperations {
  const one = <Which extends Name>(name: Which) => make(name) as BLEOperations[Which];
  return {
    configure: one('configure'),
    startScan: one('startScan'),
    stopScan: one('stopScan'),
    reset: one('reset'),
    clearError: one('clearError'),
    clearStopError: one('clearStopError'),
    connect: one('connect'),
    disconnect: one('disconnect'),
    send: one('send'),
    addConnectableDevices: one('addConnectableDevices'),
    addListeningDevice: one('addListeningDevice'),
    readSignal: one('readSignal'),
  };
}

/** What a reader outside the provider gets. */
export const NO_BLUETOOTH: BLEValue = {
  ...FIRST_FIELDS,
  ...operationsOf(() => async () => false),
  readSignal: async () => null,
};

/** The first operation loads the code behind it, so an app that never sees a treadmill never starts Bluetooth. */
export function createBLE(): BLE {
  const hub = createHub();
  let engine: Engine | undefined;
  let value: BLEValue | undefined;

  const operations = operationsOf((name) => (...args) => {
    const call = (to: Engine) => (to.operations[name] as (...given: unknown[]) => unknown)(...args);
    return engine ? call(engine) : code.load().then(({ createEngine }) => call((engine ??= createEngine(hub))));
  });

  hub.changes.add(() => (value = undefined));

  return {
    ...operations,
    read: () => (value ??= { ...hub.fields(), ...operations }),
    subscribe: hub.changes.add,
    onReport: hub.reports.add,
    registerDeviceStatusListener: hub.statuses.add,
    onTargetSpeed: hub.targetSpeeds.add,
    onDisconnected: hub.disconnections.add,
    latestReport: () => engine?.latestReport() ?? null,
    logs: () => hub.logs,
    rawLogs: () => hub.rawLogs,
    clearLogs() {
      hub.logs.length = 0;
      hub.rawLogs.length = 0;
    },
    release() {
      engine?.release();
      engine = undefined;
    },
  };
}
