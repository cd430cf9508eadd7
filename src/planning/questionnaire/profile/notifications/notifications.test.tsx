/*
 * Runs the onboarding step against a simulated phone and server, and checks three things: what is
 * sent, whether the system is asked, and which route opens next. Each test sets up its own
 * permission, server or registration behaviour before it shows the page and presses Continue.
 * Where a promise is held open, the test settles it by hand to fix the order of events.
 */
import { act, screen } from '@testing-library/react';

import { notifications, type PushTokens } from '@/platform/notifications';
import { simulatedDevice } from '@/platform/simulator';
import { navigationRef } from '@/services/navigation';
import { ROUTE_NOTIFICATIONS_ONBOARDING, ROUTE_WHATS_YOUR_GOAL } from '@/services/routes';
import { calls, openRouteNames, pass, press, renderScreen, server, settle } from '@/testing';

import { ask } from '../../../../../e2e/support/world.ts';
import { hasAskedForNotifications } from './asksForNotifications';
import { NotificationsOnboardingScreen } from './NotificationsScreens';

const show = () =>
  renderScreen(ROUTE_NOTIFICATIONS_ONBOARDING, NotificationsOnboardingScreen, { as: 'new', params: {} });
/**
 * The route opened on top of the step itself, or undefined while the step has not moved on.
 */
const nextStep = () => openRouteNames()[1];

// Some tests replace notifications.register, and the next test must get the real one back.
afterEach(() => jest.restoreAllMocks());

test('leave to notify switches the messages on, unwaited for; who comes back isn’t asked again', async () => {
  // This promise never settles, so the test can pass only if the step does not wait for the
  // settings to be saved.
  server.on('UpdateNotificationSettings', () => new Promise(() => {}));
  await show();
  await press('Continue');
  const all = { support: true, community: true, workouts: true, activities: true, whatsNew: true };
  expect(server.sent('UpdateNotificationSettings')).toEqual([{ input: { ...all, source: 'Onboarding' } }]);
  expect(nextStep()).toBe('PlanStartDateOnboarding');

  // Drops the calls recorded on the first visit, so that the empty list expected below speaks of
  // the second press alone.
  simulatedDevice.calls.length = 0;
  act(() => navigationRef.goBack());
  await press('Continue');
  expect(calls('permissions', 'ask')).toEqual([]);
  expect(nextStep()).toBe('PlanStartDateOnboarding');
});

test('a new account’s phone asks only after the page that says why, and then gets every message', async () => {
  const { world } = await show();
  // Checked before the press: opening the page neither asks the system nor sets the flag.
  expect([hasAskedForNotifications(), calls('permissions', 'ask')]).toEqual([false, []]);
  await press('Continue');
  const { runner } = await ask<{ runner: object }>(
    world!,
    'new',
    '{ runner: userProfile { devicePushTokens { iosToken } notificationSettings { workouts community emailMarketing } } }',
  );
  // Leave to notify does not stretch to marketing mail, which stays off.
  expect(runner).toEqual({
    devicePushTokens: { iosToken: expect.any(String) },
    notificationSettings: { workouts: true, community: true, emailMarketing: false },
  });
});

test('a refusal is remembered and changes no setting', async () => {
  simulatedDevice.permissions.set({ notifications: 'denied' });
  await show();
  await press('Continue');
  expect(server.sent('UpdateNotificationSettings')).toEqual([]);
  expect([hasAskedForNotifications(), nextStep()]).toEqual([true, 'PlanStartDateOnboarding']);
});

test('a phone that can’t be registered goes on, and may be asked another time', async () => {
  jest.spyOn(notifications, 'register').mockRejectedValue(new Error('No push service'));
  await show();
  await press('Continue');
  // The flag stays false after a failed registration, so hasAskedForNotifications lets a later
  // visit ask again.
  expect([hasAskedForNotifications(), nextStep()]).toEqual([false, 'PlanStartDateOnboarding']);
});

test('a token that is slow to come holds nobody up, and is saved when it is there', async () => {
  // The executor of a promise runs at once, so register is set before the page is shown.
  // TypeScript cannot see that, hence the exclamation mark.
  let register!: (tokens: PushTokens) => void;
  jest.spyOn(notifications, 'register').mockReturnValue(new Promise((resolve) => (register = resolve)));
  await show();
  await press('Continue');
  await pass(2000);
  expect(nextStep()).toBe('PlanStartDateOnboarding');
  // The token arrives only after the next step is open, so saving it must not depend on the page
  // that asked.
  register({ apns: 'token' });
  await settle();
  expect(server.sent('SaveDevicePushToken')).toContainEqual({ input: { iosToken: 'token' } });
});

test('a runner who has left meanwhile stays where they are', async () => {
  let register!: (tokens: PushTokens) => void;
  jest.spyOn(notifications, 'register').mockReturnValue(new Promise((resolve) => (register = resolve)));
  await show();
  // With the clock stopped no timer can end the wait for the token, so the step is still pending
  // when the runner leaves.
  simulatedDevice.clock.stop();
  await press('Continue');
  // The missing button shows that the step has changed to its second page.
  expect(screen.queryByText('Continue')).toBeNull();
  act(() => navigationRef.navigate(ROUTE_WHATS_YOUR_GOAL));
  register({ apns: 'token' });
  await settle();
  // Without the focus check in the step, its own next route would be opened over this one.
  expect(openRouteNames().slice(1)).toEqual([ROUTE_WHATS_YOUR_GOAL]);
});
