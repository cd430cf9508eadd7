import { Component, createElement, type PropsWithChildren } from 'react';
import { Platform } from 'react-native';

import { turboModule } from '../support/nativeHalf';

/** A small phone, as in the browser tests. */
export const SCREEN = { width: 360, height: 640, scale: 3, fontScale: 1 };

// Android 15 and iOS 18. The preset has had the constants read already, so a stand-in for their module would be too late.
Object.assign(Platform.constants, { Version: 35, osVersion: '18.0' });

// It would be loaded anew at every use, and the testing library asks for it at every view.
Object.defineProperty(require('react-native'), 'Platform', { value: Platform });

turboModule('DeviceInfo', { getConstants: () => ({ Dimensions: { window: SCREEN, screen: SCREEN } }) });

/** `appState.emit('appStateDidChange', { app_state: 'background' })` */
export const appState = turboModule('AppState', { getConstants: () => ({ initialAppState: 'active' }) });
/** `appearance.emit('appearanceChanged', { colorScheme: 'dark' })` */
export const appearance = turboModule('Appearance', { getColorScheme: () => 'light' });
/** `linking.emit('url', { url })` */
export const linking = turboModule(process.env.EXPO_OS === 'ios' ? 'LinkingManager' : 'IntentAndroid', {
  getInitialURL: async () => null,
  canOpenURL: async () => true,
});
export const vibration = turboModule('Vibration');
export const share = turboModule('ShareModule', { share: async () => ({ action: 'sharedAction' }) });
export const androidPermissions = turboModule('PermissionsAndroid', {
  checkPermission: async () => true,
  requestPermission: async () => 'granted',
  requestMultiplePermissions: async (names: string[]) => Object.fromEntries(names.map((name) => [name, 'granted'])),
});

// The preset replaces these whole, with nothing that a test could drive.
for (const part of ['AppState/AppState', 'Linking/Linking', 'Utilities/useColorScheme', 'Vibration/Vibration']) {
  jest.dontMock(`react-native/Libraries/${part}`);
}

const { default: nativeMethods } = jest.requireActual('@react-native/jest-preset/jest/MockNativeMethods');
// Views on a phone can be measured like a browser's.
nativeMethods.getBoundingClientRect = () => ({ x: 0, y: 0, left: 0, top: 0, right: 0, bottom: 0, width: 0, height: 0 });

// The preset would make these methods anew, as mock functions, for every single view that is drawn.
jest.requireActual('@react-native/jest-preset/jest/mockNativeComponent').default = (name: string) => {
  class NativeView extends Component<PropsWithChildren> {
    static displayName = name === 'RCTView' ? 'View' : name;
    override render() {
      return createElement(name, this.props, this.props.children);
    }
  }
  Object.assign(NativeView.prototype, nativeMethods);
  return NativeView;
};

// Commands, such as those of Android's ripple, have no native view to go to.
jest.doMock('react-native/Libraries/Components/View/ViewNativeComponent', () => ({
  __esModule: true,
  default: jest.requireActual('@react-native/jest-preset/jest/mocks/ViewNativeComponent').default,
  Commands: { hotspotUpdate() {}, setPressed() {} },
}));
jest.doMock('react-native/Libraries/ReactNative/RendererProxy', () => ({
  ...jest.requireActual('react-native/Libraries/ReactNative/RendererImplementation'),
  dispatchCommand() {},
  findNodeHandle: (view: unknown) => (view ? 1 : null),
}));
