import { act, screen } from '@testing-library/react';

import { simulatedDevice } from '@/platform/simulator';
import { navigationRef } from '@/services/navigation';
import { ROUTE_ACCOUNT_NOTIFICATION_SETTINGS } from '@/services/routes';
import { setBooleanToMkkvStorage } from '@/services/store';
import { calls, press, renderScreen, server, settle, toast } from '@/testing';

import { ask } from '../../../e2e/support/world.ts';
import { NotificationSettingsScreen } from './NotificationSettingsScreen';

const show = (as: string, action?: string, notificationSettings = {}) =>
  renderScreen(ROUTE_ACCOUNT_NOTIFICATION_SETTINGS, NotificationSettingsScreen, {
    as,
    params: { action },
    world: { accounts: { [as]: { profile: { notificationSettings } } } },
  });

const toggle = (name: string) => screen.getByRole('switch', { name });
const isOn = (name: string) => toggle(name).getAttribute('aria-checked') === 'true';
const sent = () => server.sent('UpdateNotificationSettings').map(({ input }) => input);

test('what was switched off elsewhere meanwhile stays off', async () => {
  const { world } = await show('ana', undefined, { emailMarketing: true });
  await ask(
    world!,
    'ana',
    'mutation { updateNotificationSettings(input: { community: false, emailMarketing: false }) { id } }',
  );
  expect([isOn('Community'), isOn('Email Marketing')]).toEqual([true, true]);
  await press(toggle('Reminders'));
  expect(sent()).toEqual([{ workouts: false, source: 'Preference Centre' }]);
  expect(['Reminders', 'Community', 'Email Marketing', 'Support'].map(isOn)).toEqual([false, false, false, true]);
});

test('a change that the server doesn’t take jumps back and says so', async () => {
  await show('ana');
  server.on('UpdateNotificationSettings', { status: 500 });
  await press(toggle('Support'));
  expect([isOn('Support'), toast()]).toEqual([true, 'Something went wrong, please try again']);
});

test('switched on without the system’s leave, a setting waits for that', async () => {
  await show('ana');
  await press(toggle('Support'));
  simulatedDevice.permissions.set({ notifications: 'blocked' });
  await press(toggle('Support'));
  await press('Enable');
  expect(calls('notifications', 'openSettings')).toHaveLength(1);
  expect(isOn('Support')).toBe(false);

  // Allowed there meanwhile.
  simulatedDevice.permissions.set({ notifications: 'granted' });
  await press(toggle('Support'));
  expect(isOn('Support')).toBe(true);
});

test('mail needs neither leave nor a registered phone', async () => {
  simulatedDevice.permissions.set({ notifications: 'blocked' });
  await show('ana');
  await press(toggle('Email Marketing'));
  expect(server.sent('AddUserToMailingList')).toEqual([{ input: { email: 'ana@example.com' } }]);
  expect(isOn('Email Marketing')).toBe(true);
  await press(toggle('Email Marketing'));
  expect(isOn('Email Marketing')).toBe(false);
});

test('a switch that moves while the mailing list is slow stays where it is', async () => {
  await show('ana');
  let goOn = () => {};
  server.on('AddUserToMailingList', () => new Promise((resolve) => (goOn = () => resolve(undefined))));
  await press(toggle('Email Marketing'));
  expect(isOn('Email Marketing')).toBe(true);
  await press(toggle('Community'));
  goOn();
  await settle();
  expect([isOn('Email Marketing'), isOn('Community')]).toEqual([true, false]);
});

test('whoever refuses the system’s prompt is left alone', async () => {
  await show('ana');
  simulatedDevice.permissions.set({ notifications: 'blocked' });
  simulatedDevice.asked.set({ notifications: false });
  await press(toggle('Support'));
  await press(toggle('Support'));
  await press('Enable');
  expect(calls('permissions', 'ask').length).toBeGreaterThan(0);
  expect(calls('notifications', 'openSettings')).toEqual([]);
  expect(isOn('Support')).toBe(false);
});

test('a link signs the phone up, each time, and switches nothing on again', async () => {
  setBooleanToMkkvStorage('PUSH_NOTIFICATION_ASKED_KEY', true);
  await show('new', 'enableNotifications');
  expect(server.sent('SaveDevicePushToken')).toHaveLength(1);
  act(() => navigationRef.setParams({ action: 'enableNotifications' }));
  await settle();
  expect(server.sent('SaveDevicePushToken')).toHaveLength(2);
  expect(sent()).toEqual([]);
});

test.each([
  ['granted', true],
  ['denied', false],
] as const)('after a link’s first question and "%s", messages are on: %p', async (answer, areOn) => {
  simulatedDevice.permissions.set({ notifications: answer });
  await show('new', 'enableNotifications');
  expect(['Reminders', 'New Activity logged', 'Email Marketing'].map(isOn)).toEqual([areOn, areOn, false]);
});
