import { recordCall, simulatedDevice, type SimulatedState, simulateState } from '../simulator';
import type { Permission, PermissionOutcome, Permissions } from './types';

export type { Permission, PermissionOutcome, Permissions } from './types';

declare module '../simulator' {
  interface SimulatedDevice {
    /** What the phone's owner answers to each prompt. */
    permissions: SimulatedState<Record<Permission, PermissionOutcome>>;
    /** False for a prompt that was never shown: its answer counts only once the app has asked. */
    asked: SimulatedState<Partial<Record<Permission, boolean>>>;
  }
}

const answers = simulateState<Record<Permission, PermissionOutcome>>('permissions', {
  bluetooth: 'granted',
  camera: 'granted',
  locationAlways: 'denied',
  locationInUse: 'granted',
  motion: 'granted',
  notifications: 'granted',
  photoLibrary: 'granted',
  readStorage: 'granted',
  writeStorage: 'granted',
});
const asked = simulateState<Partial<Record<Permission, boolean>>>('asked', {});

export const permissions: Permissions = {
  async check(permission) {
    await recordCall('permissions', 'check', permission);
    const answer = answers.get()[permission];
    return asked.get()[permission] === false && answer !== 'unavailable' ? 'denied' : answer;
  },
  async ask(permission) {
    await recordCall('permissions', 'ask', permission);
    asked.set({ [permission]: true });
    return answers.get()[permission];
  },
  openSettings: () => recordCall('permissions', 'openSettings'),
};

simulatedDevice.permissions = answers;
simulatedDevice.asked = asked;
