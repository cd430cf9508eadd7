import { AFTER_FIRST_UNLOCK } from 'expo-secure-store';
import { Platform } from 'react-native';

import { strings } from '@/text';

import { activities } from '../screens/activities.ts';
import { accountOf } from '../support/world.ts';
import { network, worldAddress } from './native/expoFetch';
import { secureStore, vault } from './native/expoSecureStore';
import { runTask } from './native/expoTaskManager';
import { webBrowser } from './native/expoWebBrowser';
import { intercom } from './native/intercom';
import { iterable } from './native/iterable';
import { deviceStore } from './native/mmkv';
import { appState, linking } from './native/reactNative';
import { createWorld, find, kill, launch, press, relaunch, screen, type, whenQuiet } from './support/app';

const TABS = { testID: 'train-tab' };

test('a runner signs in by password and stays signed in, with the tokens in the vault alone', async () => {
  const world = await createWorld();
  await launch(world);
  await press({ testID: 'existing-user-button' });
  await type('ana@example.com', { testID: 'email-input' });
  await press({ testID: 'continue-button' });
  await type('Running1', { testID: 'password-input' });
  await press({ testID: 'sign-in-button' });
  await find(TABS);
  await whenQuiet();
  expect(intercom.calls('initialize')).toHaveLength(1);
  expect(iterable.calls('setUserId')[0]?.[0]).toBe(accountOf(world, 'ana').id);

  appState.emit('appStateDidChange', { app_state: 'background' });
  await relaunch();
  await find(TABS);
  const [, refreshToken] = [...vault].find(([key]) => key.endsWith('refreshToken'))!;
  const stored = deviceStore.getAllKeys().map((key) => deviceStore.getString(key));
  expect(stored.join()).toContain('Ana');
  expect(stored.join()).not.toContain(refreshToken);
  // A run may end with the phone locked.
  expect(secureStore.calls('setValueWithKeyAsync')[0]?.[2]).toEqual({ keychainAccessible: AFTER_FIRST_UNLOCK });
});

test('a sign-in without a signal says so, and succeeds once that is back', async () => {
  const world = await createWorld();
  await launch(world);
  await press({ testID: 'existing-user-button' });
  await type('ana@example.com', { testID: 'email-input' });
  await press({ testID: 'continue-button' });
  await type('Running1', { testID: 'password-input' });
  network.world = 'http://nowhere';
  await press({ testID: 'sign-in-button' });
  await find({ text: strings.signInPasswordScreen.networkError });
  network.world = world.address;
  await press({ testID: 'sign-in-button' });
  await find(TABS);
});

test('deleted and installed again, the app is signed in as nobody, although iOS keeps the vault', async () => {
  await launch(await createWorld(), { as: 'ana' });
  await find(TABS);
  await kill();
  deviceStore.clearAll();
  expect(vault.size).toBeGreaterThan(0);
  await relaunch();
  await find({ testID: 'existing-user-button' });
});

/** Chooses this person on the provider's page, and gives the link that leads back to the app. */
async function chooseAccount(page: string, email: string): Promise<string> {
  const address = worldAddress(page);
  const links = [...(await (await outside.fetch(address)).text()).matchAll(/href="([^"]+)"[^]*?<\/a>/g)];
  const [, choice] = links.find(([link]) => link.includes(email))!;
  const answer = await outside.fetch(new URL(choice!.replaceAll('&amp;', '&'), address).href, { redirect: 'manual' });
  return answer.headers.get('location')!;
}

/** Has this person chosen on the next page that opens. */
function letIn(email: string) {
  // iOS has a browser for signing in. Android's is an ordinary one, which comes back by a link.
  webBrowser.answer('openAuthSessionAsync', async (page) => ({
    type: 'success',
    url: await chooseAccount(page, email),
  }));
  webBrowser.answer('openBrowserAsync', async (page) => {
    void chooseAccount(page, email).then((url) => linking.emit('url', { url }));
    return { type: 'opened' };
  });
}

test('a runner signs in on the page of a provider', async () => {
  letIn('nora.google@example.com');
  await launch(await createWorld());
  await press({ testID: 'existing-user-button' });
  await press({ testID: 'sign-in-with-google-button' });
  await find(TABS);
});

test('an account made with Apple opens on either phone', async () => {
  const email = 'nora.apple@example.com';
  const world = await createWorld();
  const page = `${world.address}/oauth2/authorize?identity_provider=SignInWithApple&redirect_uri=app:/x`;
  await chooseAccount(page, email);
  letIn(email);
  await launch(world);
  await press({ testID: 'existing-user-button' });
  await find({ testID: 'sign-in-with-apple-button' });
  await type(email, { testID: 'email-input' });
  await press({ testID: 'continue-button' });
  await press({ button: 'Continue with Apple' });
  await find(TABS);
});

test('the link that opened the app is not followed again when the app restarts itself', async () => {
  const link = 'com.mosswing.dev://app/performance';
  linking.answer('getInitialURL', async () => link);
  const start = async () => {
    await kill();
    return require('@/platform/system').system;
  };
  await (await start()).restart();
  expect(await (await start()).launchLink()).toBeNull();
  expect(await (await start()).launchLink()).toBe(link);
});

test('a message reaches an app that the system started for it, without a screen', async () => {
  const uri = 'https://help.kelvo.example/pace';
  await launch(await createWorld(), { as: 'ana', isHeadless: true });
  await runTask('push-messages', { data: { receiver: 'intercom_sdk', uri } });
  // Android's support chat opens its links itself.
  expect(linking.calls('openURL')).toEqual(Platform.OS === 'ios' ? [[uri]] : []);
  expect(screen.queryByTestId(TABS.testID)).toBeNull();
});

if (Platform.OS === 'ios') {
  test('a link opens its screen in an app that iOS had started behind others', async () => {
    const { as, world, shows } = activities.performance;
    await launch(await createWorld(world), { as, isUnseen: true });
    await whenQuiet();
    linking.emit('url', { url: 'com.mosswing.dev://app/performance' });
    appState.emit('appStateDidChange', { app_state: 'active' });
    await find(shows!);
  });
}
