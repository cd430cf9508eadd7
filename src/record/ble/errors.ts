import { bluetooth } from '@/text/table/bluetooth';

export const errorMessages = bluetooth.errors;

export class NotSupported extends Error {
  override name = 'NotSupported';
}

export class IncorrectPermissions extends Error {
  override name = 'IncorrectPermissions';
}

export class BluetoothPoweredOff extends Error {
  override name = 'BluetoothPoweredOff';
}

export class BLESetupError extends Error {
  override name = 'BLESetupError';
}

export class BLEScanError extends Error {
  override name = 'BLEScanError';
}

export class BLEConnectError extends Error {
  override name = 'BLEConnectError';
}

export class BLEDisconnectError extends Error {
  override name = 'BLEDisconnectError';
}

/** Carries the system's own message. */
export class BLELostConnectionError extends Error {
  override name = 'BLELostConnectionError';
}

export class BLEDeviceReadError extends Error {
  override name = 'BLEDeviceReadError';
}

export class BLESendCommandError extends Error {
  override name = 'BLESendCommandError';
}

export class BLERunningError extends Error {
  override name = 'BLERunningError';

  constructor() {
    super(errorMessages.deviceRunning);
  }
}
