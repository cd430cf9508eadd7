import { globSync, readFileSync } from 'node:fs';
import { resolve } from 'node:path';

import { AppState, Platform } from 'react-native';

import { haptics } from './native/expoHaptics';
import { tracking } from './native/expoTrackingTransparency';
import { adEvents, adSettings } from './native/facebook';
import { appState, linking } from './native/reactNative';
import { share } from './native/share';

/** The values that a file exports by name. It is only read: a browser's file wouldn't load here. */
function exportedNames(file: string): string[] {
  const source = readFileSync(file, 'utf8');
  const declared = source.match(/(?<=^export (async )?(const|function|class) )\w+/gm) ?? [];
  const listed = source.match(/(?<=^export \{)[^}]+/gm)?.flatMap((list) => list.split(',')) ?? [];
  const values = listed.map((entry) => entry.trim()).filter((entry) => entry && !entry.startsWith('type '));
  return [...declared, ...values.map((entry) => entry.split(' ').at(-1)!)];
}

const browserFiles = globSync('src/**/*.web.{ts,tsx}').filter((file) => !/app.index\.web/.test(file));

test.each(browserFiles)('the phone has all that %s exports', (file) => {
  const onPhone = require(resolve(file.replace(/\.web\.tsx?$/, '')));
  expect(exportedNames(file).filter((name) => !(name in onPhone))).toEqual([]);
});

test('a sign-in library that fails to load is no lost connection', async () => {
  const failure = new Error('A native module is missing');
  jest.doMock('@/platform/identity/client', () => {
    throw failure;
  });
  const { identity } = require('@/platform/identity');
  identity.configure(require('@/auth/identityServiceConfig').identityServiceConfig);
  await expect(identity.signIn('ana@example.com', 'Running1')).rejects.toBe(failure);
  jest.dontMock('@/platform/identity/client');
});

if (Platform.OS === 'android') {
  test.each([
    [29, 'long-press'],
    [30, 'confirm'],
  ])('at API level %d a heavy touch is %s', async (apiLevel, effect) => {
    require('@/platform/device').device.apiLevel = apiLevel;
    await require('@/platform/haptics').haptics.play('heavy');
    expect(haptics.calls('performHapticsAsync')).toEqual([[effect]]);
  });
}

test('the phone has a system version, by which the app chooses its way', () => {
  const { device } = require('@/platform/device');
  expect([Platform.Version, device.apiLevel]).toEqual(Platform.OS === 'ios' ? ['18.0', 0] : [35, 35]);
});

if (Platform.OS === 'ios') {
  test('the runner is asked about tracking once the app is in front, where iOS shows the question, and a refusal counts', async () => {
    const { trackingConsent } = require('@/platform/trackingConsent');
    expect(AppState.currentState).toBe('active');
    appState.emit('appStateDidChange', { app_state: 'inactive' });
    const answer = trackingConsent.ask();
    await new Promise((resolve) => setTimeout(resolve, 0));
    expect(tracking.calls('requestPermissionsAsync')).toHaveLength(0);
    appState.emit('appStateDidChange', { app_state: 'active' });
    expect(await answer).toBe('granted');

    const { advertising } = require('@/platform/advertising');
    expect([await advertising.allowTracking(true), await advertising.allowTracking(false)]).toEqual([true, false]);
  });

  test('what comes before the start of the advertising service reaches it afterwards', async () => {
    const { advertising } = require('@/platform/advertising');
    const heard: unknown[] = [];
    adSettings.answer('initializeSDK', () => heard.push('start'));
    adEvents.answer('setUserID', (id) => heard.push(id));
    adEvents.answer('logEvent', (event) => heard.push(event));
    advertising.setUser('ana');
    advertising.logRegistration('email');
    await new Promise((resolve) => setTimeout(resolve, 0));
    advertising.start();
    await new Promise((resolve) => setTimeout(resolve, 0));
    expect(heard).toEqual(['start', 'ana', 'fb_mobile_complete_registration']);
  });
}

test('after a flight dates follow the new time zone, whatever the engine has kept of the old one', () => {
  const kept = new Map<number, number>();
  let offset = 0;
  jest.spyOn(Date.prototype, 'getTimezoneOffset').mockImplementation(function (this: Date) {
    const stretch = Math.floor(this.getTime() / (19 * 24 * 60 * 60 * 1000));
    const answer = kept.get(stretch) ?? offset;
    kept.delete(stretch);
    kept.set(stretch, answer);
    if (kept.size > 32) kept.delete([...kept.keys()][0]!);
    return answer;
  });
  require('@/platform/clock');
  const offsetNow = () => new Date().getTimezoneOffset();
  expect(offsetNow()).toBe(0);
  offset = 300;
  expect(offsetNow()).toBe(0);
  for (const app_state of ['background', 'active']) appState.emit('appStateDidChange', { app_state });
  expect(offsetNow()).toBe(300);
  jest.restoreAllMocks();
});

test('a picture goes to another app only if the phone has it; else the store offers that app', async () => {
  const { sharing } = require('@/platform/sharing');
  await sharing.sharePicture('file:///card.jpg', 'instagramStory');
  expect(share.calls('shareSingle')).toHaveLength(1);
  linking.answer('canOpenURL', async () => false);
  share.answer('isPackageInstalled', async () => false);
  await expect(sharing.sharePicture('file:///card.jpg', 'instagramStory')).rejects.toThrow('lacks this app');
  expect(share.calls('shareSingle')).toHaveLength(1);
  expect(linking.calls('openURL')).toEqual([[expect.stringMatching(/^(itms-apps|market):/)]]);
});
