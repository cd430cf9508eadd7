import Constants from 'expo-constants';

import { buildConfig } from '../buildConfig';
import { simulatedDevice, type SimulatedState, simulateState } from '../simulator';
import type { Device } from './types';

export type { Device } from './types';

type PhoneState = { -readonly [K in keyof Device]: Device[K] };

declare module '../simulator' {
  interface SimulatedDevice {
    phone: SimulatedState<PhoneState>;
  }
}

const state = simulateState<PhoneState>('phone', {
  platform: 'ios',
  apiLevel: 0,
  isRealPhone: true,
  maker: 'Kelvo',
  model: 'Simulated phone',
  systemVersion: '18.0',
  totalMemory: 6_000_000_000,
  bundleId: buildConfig('APP_ID') ?? '',
  version: Constants.expoConfig?.version ?? '1.0.0',
  buildNumber: '1',
});

/** Reads the simulated phone anew each time, so that a test can change it between two screens. */
export const device: Device = {
  get platform() {
    return state.get().platform;
  },
  get apiLevel() {
    return state.get().apiLevel;
  },
  get isRealPhone() {
    return state.get().isRealPhone;
  },
  get maker() {
    return state.get().maker;
  },
  get model() {
    return state.get().model;
  },
  get systemVersion() {
    return state.get().systemVersion;
  },
  get totalMemory() {
    return state.get().totalMemory;
  },
  get bundleId() {
    return state.get().bundleId;
  },
  get version() {
    return state.get().version;
  },
  get buildNumber() {
    return state.get().buildNumber;
  },
};

export const isIOS = () => device.platform === 'ios';
export const isAndroid = () => device.platform === 'android';

simulatedDevice.phone = state;
