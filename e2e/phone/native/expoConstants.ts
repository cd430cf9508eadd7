import { expoModule } from '../support/nativeHalf';

expoModule('ExponentConstants', { manifest: process.env.PHONE_APP_CONFIG, executionEnvironment: 'bare' });

// The preset claims to be Expo Go, where some libraries refuse to work.
jest.doMock('expo/src/environment/ExpoGo', () => ({
  isRunningInExpoGo: () => false,
  getExpoGoProjectConfig: () => null,
}));
