import { noteCall, recordCall } from '../simulator';
import type { Screen } from './types';

export type { Screen } from './types';

export const screen: Screen = {
  hideSplash: (options) => recordCall('screen', 'hideSplash', options),
  setWindowColour: (colour) => recordCall('screen', 'setWindowColour', colour),
  setKeyboardMode: (mode) => noteCall('screen', 'setKeyboardMode', mode),
  letTurn: (isAllowed) => recordCall('screen', 'letTurn', isAllowed),
  keepAwake() {
    const lock = globalThis.navigator?.wakeLock?.request('screen');
    // Browsers refuse it to pages in the background.
    lock?.catch(() => {});
    return () =>
      void lock?.then(
        (held) => held.release(),
        () => {},
      );
  },
};
