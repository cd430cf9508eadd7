import 'expo';

import { AppRegistry } from 'react-native';

import { buildConfig } from '@/platform/buildConfig';
import { clock } from '@/platform/clock';
// Without a connection, requests have to fail from the first one on.
import '@/platform/network';
import { simulatedDevice } from '@/platform/simulator';
import { mountPhonePanel } from '@/platform/simulator/panel';
import { storage } from '@/platform/storage';
import { AuthRef } from '@/services/authRef';
import { RECORD_ACTIVITY_STATUS, RECORD_CURRENT_STEP_INDEX } from '@/services/store/keys';
import { loadFonts } from '@/ui/fonts';

import type { ScreenAddress } from './openScreen';

const show = (name: string) =>
  // React Native's types know phones only, where a number stands for the element.
  AppRegistry.runApplication(name, { initialProps: {}, rootTag: document.getElementById('root') as never });

/** One press in the panel beside the app, whoever was signed in before. */
simulatedDevice.signIn = async (username, password) => {
  // The panel stands before the app does, and the first press shouldn't be lost.
  while (!AuthRef.current?.authState) await new Promise((resolve) => clock.setTimeout(() => resolve(undefined), 50));
  if (AuthRef.current.isLoggedIn) await AuthRef.current.signOut();
  await AuthRef.current?.signIn({ username, password });
};

if (buildConfig('LOCAL_BACKEND')) {
  simulatedDevice.openScreen = async (address: ScreenAddress) => {
    await storage.ready;
    const { openScreen } = await import('./openScreen');
    await openScreen(address);
  };
}

/** A recording has begun, ended, or come to another step. */
const STEP_KEYS: string[] = [RECORD_ACTIVITY_STATUS, RECORD_CURRENT_STEP_INDEX];

if (buildConfig('LOCAL_BACKEND')) {
  let tell: (() => void) | undefined;
  storage.onChange((key) => {
    if (!STEP_KEYS.includes(key)) return;
    if (tell) tell();
    else void import('./recordedRun').then(({ tellRecordedRun }) => (tell = tellRecordedRun)());
  });
}

async function start() {
  loadFonts();
  // Screens read the store while they draw, so it has to be there before any code that does. Private windows may
  // refuse it; the app then starts empty.
  await storage.ready.catch((error: unknown) => console.error('The store could not be read', error));

  const isGallery = buildConfig('LOCAL_BACKEND') && new URLSearchParams(window.location.search).has('gallery');
  if (isGallery) {
    const { default: Gallery } = await import('@/ui/gallery');
    AppRegistry.registerComponent('Gallery', () => Gallery);
    show('Gallery');
  } else {
    const { ROOT_NAME } = await import('./root');
    show(ROOT_NAME);
  }
}

if (!mountPhonePanel()) void start();
