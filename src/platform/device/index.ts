import { applicationId, nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import { isDevice, manufacturer, modelName, osVersion, totalMemory } from 'expo-device';
import { Platform } from 'react-native';

import type { Device } from './types';

export type { Device } from './types';

export const device: Device = {
  platform: Platform.OS === 'ios' ? 'ios' : 'android',
  apiLevel: Platform.OS === 'android' ? Platform.Version : 0,
  isRealPhone: isDevice,
  maker: manufacturer ?? '',
  model: modelName ?? '',
  systemVersion: osVersion ?? '',
  totalMemory,
  bundleId: applicationId ?? '',
  version: nativeApplicationVersion ?? '',
  buildNumber: nativeBuildVersion ?? '',
};

export const isIOS = () => device.platform === 'ios';
export const isAndroid = () => device.platform === 'android';
