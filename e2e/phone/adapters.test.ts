import { globSync, readFileSync } from 'node:fs';
import { resolve } from 'node:path';

import { Platform } from 'react-native';

import { haptics } from './native/expoHaptics';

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
