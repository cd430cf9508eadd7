import * as Updates from 'expo-updates';
import { AccessibilityInfo, Appearance, AppState as NativeAppState, BackHandler, Linking } from 'react-native';

import { openMailInbox } from './mailInbox';
import type { AppState, ColourScheme, System } from './types';

export type { AppState, ColourScheme, System } from './types';

const toScheme = (scheme: unknown): ColourScheme => (scheme === 'dark' ? 'dark' : 'light');

// React Native answers later only, readers ask while they draw.
let reducedMotion = false;
AccessibilityInfo.isReduceMotionEnabled().then(
  (reduced) => (reducedMotion = reduced),
  () => {},
);
AccessibilityInfo.addEventListener('reduceMotionChanged', (reduced) => (reducedMotion = reduced));

export const system: System = {
  canOpen: (url) => Linking.canOpenURL(url),
  async open(url) {
    await Linking.openURL(url);
  },
  launchLink: async () => (await Linking.getInitialURL()) ?? null,
  onLink(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
  openMailInbox,
  onBackKey(listener) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      listener();
      return true;
    });
    return () => subscription.remove();
  },

  appState: () => toAppState(NativeAppState.currentState),
  onAppState(listener) {
    const subscription = NativeAppState.addEventListener('change', (state) => listener(toAppState(state)));
    return () => subscription.remove();
  },
  colourScheme: () => toScheme(Appearance.getColorScheme()),
  onColourScheme(listener) {
    const subscription = Appearance.addChangeListener(({ colorScheme }) => listener(toScheme(colorScheme)));
    return () => subscription.remove();
  },
  reducedMotion: () => reducedMotion,
  onReducedMotion(listener) {
    const subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', listener);
    return () => subscription.remove();
  },

  async fetchUpdate() {
    if (!Updates.isEnabled) return false;
    const { isAvailable } = await Updates.checkForUpdateAsync();
    return isAvailable && (await Updates.fetchUpdateAsync()).isNew;
  },
  restart: () => Updates.reloadAsync(),
};

/** A phone that is still starting the app reports states beyond the three. */
function toAppState(state: string | null | undefined): AppState {
  return state === 'background' || state === 'inactive' ? state : 'active';
}
