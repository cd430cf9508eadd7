import { clock } from '@/platform/clock';
import { simulatedDevice } from '@/platform/simulator';
import { system } from '@/platform/system';
import { MkkvStorage } from '@/services/store';

import { iterableConfig } from '../iterableConfig';
import { getInitialURL, subscribe } from './sources';

const OWN = 'com.mosswing.dev://performance';
const OUTSIDE = 'https://elsewhere.example/?a=1';

const heard: string[] = [];
let stop: () => void;
const calls = (name: string) =>
  simulatedDevice.calls.filter(({ facility, call }) => `${facility}.${call}` === name).map(({ args }) => args[0]);
const settle = async () => {
  await new Promise((resolve) => clock.setTimeout(() => resolve(null), 0));
  simulatedDevice.clock.advance(1000);
};

beforeEach(() => {
  simulatedDevice.reset();
  window.open = jest.fn();
  heard.length = 0;
  MkkvStorage.delete('RECORD_ACTIVITY_STATUS');
  stop = subscribe((url) => heard.push(url));
});
afterEach(() => stop());

const viaSystem = (url: string) => simulatedDevice.system.openLink(url);
const viaPress = (url: string) => simulatedDevice.notifications.press({ link: '', url });
const viaMarketing = (url: string) => iterableConfig.onLink!(url);

it.each([
  ['the system', viaSystem, OWN, [OWN], []],
  ['a pressed notification', viaPress, OWN, [OWN], []],
  ['a pressed notification', viaPress, OUTSIDE, [], [OUTSIDE]],
  ['a marketing message', viaMarketing, OWN, [OWN], []],
  ['a marketing message', viaMarketing, OUTSIDE, [], [OUTSIDE]],
])('a link from %s: %#', async (_, deliver, url, followed, opened) => {
  deliver(url);
  await settle();
  expect(heard).toEqual(followed);
  expect(calls('system.open')).toEqual(opened);
});

it('navigates only by a press, not when a message arrives, and leaves marketing messages to their service', () => {
  simulatedDevice.notifications.send({ link: OWN });
  simulatedDevice.notifications.press({ link: 7 });
  simulatedDevice.notifications.press({ url: OWN, itbl: {} });
  expect(heard).toEqual([]);
});

it('leaves a run that is being recorded alone, except for the marketing service', async () => {
  MkkvStorage.set('RECORD_ACTIVITY_STATUS', 'paused');
  viaSystem(OWN);
  viaPress(OWN);
  viaPress(OUTSIDE);
  viaMarketing(OWN);
  await settle();
  expect(heard).toEqual([OWN]);
  expect(calls('system.open')).toEqual([]);
});

it('hands click links to the marketing service', async () => {
  viaSystem('https://click.kelvo.example/a');
  await settle();
  expect(calls('marketing.followClickLink')).toEqual(['https://click.kelvo.example/a']);
  expect(heard).toEqual([]);
});

it.each([
  ['https://join.kelvo.example/join/?plan=P1&x=1', 'https://join.kelvo.example/planReferral?plan=P1&x=1'],
  [
    'https://join.kelvo.example/join/shareplan?deep_link_sub1=plan',
    'https://join.kelvo.example/join/shareplan?deep_link_sub1=plan',
  ],
])('reads %s as %s, also when it launches the app', async (url, expected) => {
  viaSystem(url);
  expect(heard).toEqual([expected]);
  jest.spyOn(system, 'launchLink').mockResolvedValueOnce(url);
  expect(await getInitialURL()).toBe(expected);
});
