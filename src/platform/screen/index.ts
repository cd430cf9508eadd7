import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { lockAsync, OrientationLock } from 'expo-screen-orientation';
import { hideAsync, preventAutoHideAsync, setOptions } from 'expo-splash-screen';
import { setBackgroundColorAsync } from 'expo-system-ui';
import { Platform } from 'react-native';
import { AndroidSoftInputModes, KeyboardController } from 'react-native-keyboard-controller';

import type { Screen } from './types';

export type { Screen } from './types';

void preventAutoHideAsync();

const AWAKE = 'screen';
let keepers = 0;
const ignoreFailure = () => {};

export const screen: Screen = {
  async hideSplash({ fade }) {
    setOptions({ fade });
    await hideAsync();
  },
  setWindowColour: (colour) => setBackgroundColorAsync(colour),
  setKeyboardMode(mode) {
    KeyboardController.setInputMode(
      mode === 'pan' ? AndroidSoftInputModes.SOFT_INPUT_ADJUST_PAN : AndroidSoftInputModes.SOFT_INPUT_ADJUST_RESIZE,
    );
  },
  async letTurn(isAllowed) {
    // On Android each part of an app has an orientation of its own.
    if (Platform.OS === 'ios') await lockAsync(isAllowed ? OrientationLock.DEFAULT : OrientationLock.PORTRAIT_UP);
  },
  keepAwake() {
    if (keepers++ === 0) {
      // Android can't let go once its window is closed. It would believe that the next one is kept awake already.
      deactivateKeepAwake(AWAKE).catch(ignoreFailure);
      activateKeepAwakeAsync(AWAKE).catch(ignoreFailure);
    }
    return () => {
      if (--keepers === 0) deactivateKeepAwake(AWAKE).catch(ignoreFailure);
    };
  },
};
