import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { hideAsync, preventAutoHideAsync, setOptions } from 'expo-splash-screen';
import { setBackgroundColorAsync } from 'expo-system-ui';
import { AndroidSoftInputModes, KeyboardController } from 'react-native-keyboard-controller';

import type { Screen } from './types';

export type { Screen } from './types';

void preventAutoHideAsync();

let nextTag = 1;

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
  keepAwake() {
    const tag = `screen-${nextTag++}`;
    void activateKeepAwakeAsync(tag);
    return () => void deactivateKeepAwake(tag);
  },
};
