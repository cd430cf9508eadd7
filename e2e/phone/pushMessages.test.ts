import { Platform } from 'react-native';

import { badge, pressNotification, pushTokens, shownNotifications } from './native/expoNotifications';
import { firebaseMessaging } from './native/firebase';
import { intercom, intercomEvents } from './native/intercom';
import { appState } from './native/reactNative';
import { ask, createWorld, find, kill, launch, relaunch, screen, until, whenQuiet } from './support/app';
import { expectComplaint } from './support/complaints';

const PROFILE = { testID: 'account-overview-screen' };

test('the phone is reached by its runner’s messages until the sign-out', async () => {
  const world = await createWorld();
  await launch(world, { as: 'ana' });
  await find({ testID: 'train-tab' });
  await until(() => expect(intercom.calls('sendTokenToIntercom')).toContainEqual(['push-token']));

  intercomEvents.emit('IntercomUnreadConversationCountDidChangeNotification', { count: 2 });
  await until(() => expect(badge.calls('setBadgeCountAsync').at(-1)).toEqual([2]));

  if (Platform.OS === 'android') {
    pushTokens.answer('getDevicePushTokenAsync', async () => 'another-token');
    await until(() => {
      // The app only listens once it knows the runner's settings, which may take longer than its first registration.
      pushTokens.emit('onDevicePushToken', { devicePushToken: 'another-token' });
      expect(intercom.calls('sendTokenToIntercom').at(-1)).toEqual(['another-token']);
    });
  }
  await until(async () => {
    const { profile } = await ask<{ profile: { devicePushTokens: object } }>(
      world,
      'ana',
      '{ profile: userProfile { devicePushTokens { iosToken androidToken } } }',
    );
    expect(Object.values(profile.devicePushTokens).filter(Boolean)).toHaveLength(1);
  });

  await require('@/services/authRef').AuthRef.current.signOut();
  await until(() => expect(pushTokens.calls('unregisterForNotificationsAsync')).toHaveLength(1));
  expect(firebaseMessaging.calls('deleteToken')).toHaveLength(Platform.OS === 'ios' ? 1 : 0);
  expect(badge.calls('setBadgeCountAsync').at(-1)).toEqual([0]);
  expect(shownNotifications.calls('dismissAllNotificationsAsync')).toHaveLength(1);

  // On iOS the push service's library signs the phone up again at each start.
  await relaunch();
  expect(pushTokens.calls('unregisterForNotificationsAsync')).toHaveLength(Platform.OS === 'ios' ? 2 : 1);
});

test('a push service that was out of reach at the sign-out is asked again at the next start', async () => {
  const isIOS = Platform.OS === 'ios';
  const deletion = () =>
    isIOS ? firebaseMessaging.calls('deleteToken') : pushTokens.calls('unregisterForNotificationsAsync');
  const answerDeletion = (answer: () => Promise<void>) =>
    isIOS
      ? firebaseMessaging.answer('deleteToken', answer)
      : pushTokens.answer('unregisterForNotificationsAsync', answer);
  await launch(await createWorld(), { as: 'ana' });
  await find({ testID: 'train-tab' });
  // The signal has been found by then, which asks the push service again.
  await whenQuiet();
  expectComplaint(/^The app logged: Clearing the push tokens failed/);
  answerDeletion(() => Promise.reject(new Error('No connection')));
  await require('@/services/authRef').AuthRef.current.signOut();
  await until(() => expect(deletion()).toHaveLength(1));

  answerDeletion(async () => {});
  await relaunch();
  await until(() => expect(deletion()).toHaveLength(2));
  await relaunch();
  await whenQuiet();
  expect(deletion()).toHaveLength(2);
});

test('a pressed message opens the closed app at its link, once', async () => {
  await launch(await createWorld(), { as: 'ana' });
  await find({ testID: 'train-tab' });
  await kill();
  pressNotification({ link: 'com.mosswing.dev://profile' });
  await relaunch();
  await find(PROFILE);
  await relaunch();
  await find({ testID: 'train-tab' });
  expect(screen.queryByTestId(PROFILE.testID)).toBeNull();
});

test('a message that is pressed while the app runs behind others opens its link, once', async () => {
  await launch(await createWorld(), { as: 'ana', isUnseen: true });
  await whenQuiet();
  pressNotification({ link: 'com.mosswing.dev://profile' });
  appState.emit('appStateDidChange', { app_state: 'active' });
  await find(PROFILE);
  await relaunch();
  await find({ testID: 'train-tab' });
  expect(screen.queryByTestId(PROFILE.testID)).toBeNull();
});
