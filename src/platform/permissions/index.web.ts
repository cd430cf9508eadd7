import { recordCall, simulatedDevice, type SimulatedState, simulateState } from '../simulator';
import type { Permission, PermissionOutcome, Permissions } from './types';

export type { Permission, PermissionOutcome, Permissions } from './types';

declare module '../simulator' {
  interface SimulatedDevice {
    /** What the phone's owner answers to each prompt. */
    permissions: SimulatedState<Record<Permission, PermissionOutcome>>;
  }
}

const answers = simulateState<Record<Permission, PermissionOutcome>>('permissions', {
  camera: 'granted',
  notifications: 'granted',
  photoLibrary: 'granted',
  readImages: 'granted',
  readStorage: 'granted',
  writeStorage: 'granted',
});

export const permissions: Permissions = {
  async ask(permission) {
    await recordCall('permissions', 'ask', permission);
    return answers.get()[permission];
  },
};

simulatedDevice.permissions = answers;
