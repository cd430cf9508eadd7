import * as Updates from 'expo-updates';
import {
  AccessibilityInfo,
  Appearance,
  AppState as NativeAppState,
  BackHandler,
  Linking,
  Platform,
} from 'react-native';

import { storage } from '../storage';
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

const RESTARTED = 'SYSTEM_RESTARTED';
/** The phone still gives the link that opened the app before it restarted itself. It has been followed. */
const hasRestarted = storage.getBoolean(RESTARTED) ?? false;
storage.delete(RESTARTED);

/** The link that opens an app which iOS had started behind others comes like any later one, before the screens listen. */
let earlyLink: string | null = null;
const early = Platform.OS === 'ios' ? Linking.addEventListener('url', ({ url }) => (earlyLink = url)) : undefined;

export const system: System = {
  canOpen: (url) => Linking.canOpenURL(url),
  async open(url) {
    await Linking.openURL(url);
  },
  async launchLink() {
    const opener = earlyLink;
    earlyLink = null;
    return opener ?? (hasRestarted ? null : ((await Linking.getInitialURL()) ?? null));
  },
  onLink(listener) {
    early?.remove();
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
  untilIdle: () => new Promise((resolve) => (globalThis.requestIdleCallback ?? resolve)(resolve)),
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
  async restart() {
    storage.set(RESTARTED, true);
    try {
      await Updates.reloadAsync();
    } catch (error) {
      storage.delete(RESTARTED);
      throw error;
    }
  },
};

/** A phone that is still starting the app reports states beyond the three. */
function toAppState(state: string | null | undefined): AppState {
  return state === 'background' || state === 'inactive' ? state : 'active';
}
