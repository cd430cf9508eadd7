import { simulatedDevice } from '@/platform/simulator';

import { addLogSink } from '../logger';
import { MkkvStorage } from '../store';
import { handleOneLinkDeepLinking, openAppUpdate, openLink, openSpotifyPlaylist } from '.';

const opened = () =>
  simulatedDevice.calls
    .filter(({ facility, call }) => facility === 'system' && call === 'open')
    .map(({ args }) => args[0]);
const reported = () => simulatedDevice.calls.filter(({ call }) => call === 'message').map(({ args }) => args[0]);

beforeEach(() => {
  simulatedDevice.reset();
  window.open = jest.fn();
});

describe('openLink', () => {
  it.each([
    ['an address that an app takes', 'https://a.example/?code=1', undefined, ['https://a.example/?code=1']],
    ['no app and no fallback: tries all the same', 'spotify://x', undefined, ['spotify://x']],
    ['no app but a fallback', 'spotify://x', 'https://b.example/', ['https://b.example/']],
  ])('opens %s', async (_, url, fallback, expected) => {
    await openLink(url, fallback);
    expect(opened()).toEqual(expected);
  });

  it('tries a failing fallback twice, and never fails itself', async () => {
    simulatedDevice.fail('system.open', 'Refused');
    await openLink('spotify://x', 'https://b.example/');
    expect(opened()).toEqual(['https://b.example/', 'https://b.example/']);
  });

  it('asks the system, which may refuse to answer, only where there is a fallback', async () => {
    simulatedDevice.fail('system.canOpen', 'Not listed');
    await openLink('webcal://a.example/plan.ics');
    await openLink('spotify://x', 'https://b.example/');
    expect(opened()).toEqual(['webcal://a.example/plan.ics', 'https://b.example/']);
  });

  it('logs no query, also of links without a known form', async () => {
    const lines: string[] = [];
    const stop = addLogSink(({ text }) => lines.push(text));
    await openLink('com.mosswing.dev:garmin-success?access_token=abc', 'mailto:x?secret=abc');
    stop();
    expect(lines.join()).not.toContain('abc');
  });
});

it('opens playlists and shows by their id, and the store page of the running platform', async () => {
  simulatedDevice.system.set({ appSchemes: ['spotify', 'itms-apps'] });
  await openSpotifyPlaylist('https://open.spotify.example/show/42');
  await openSpotifyPlaylist('https://open.spotify.example/playlist/');
  await openAppUpdate();
  simulatedDevice.phone.set({ platform: 'android' });
  await openAppUpdate();
  expect(opened()).toEqual([
    'spotify://show/42',
    'spotify://playlist/',
    expect.stringMatching(/^itms-apps:.*\/app\/id\d+$/),
    expect.stringMatching(/^https:.*\/store\/apps\/details\?id=/),
  ]);
});

const share = (action: string) => JSON.stringify({ param: 'ABC', action });

it.each([
  [{ deep_link_value: 'partner', deep_link_sub1: 'x', deep_link_sub2: 'R1' }, { AF_RACE_REFER_PLAN_ID: 'R1' }],
  [{ deep_link_value: 'partner', deep_link_sub1: 'x' }, {}],
  [{ deep_link_value: 'race_plan_referral', deep_link_sub1: 'R2' }, { AF_RACE_REFER_PLAN_ID: 'R2' }],
  [{ deep_link_value: 'plan_referral', deep_link_sub1: '', plan: 'P1' }, { ONELINK_PLAN_REFERRAL_CODE: 'P1' }],
  [{ deep_link_value: 'plan_referral', deep_link_sub1: 'P2', plan: 'P1' }, { ONELINK_PLAN_REFERRAL_CODE: 'P2' }],
  [{ deep_link_value: 'shareplan', deep_link_sub1: 'ABC' }, { AF_SHARE_PLAN: share('share') }],
  [{ deep_link_value: 'referplan', deep_link_sub1: 'ABC' }, { AF_SHARE_PLAN: share('refer') }],
  [{ deep_link_value: 'performance', deep_link_sub1: 'ABC' }, {}],
])('keeps what the attribution link %j refers to', (data, expected) => {
  const keys = ['AF_RACE_REFER_PLAN_ID', 'ONELINK_PLAN_REFERRAL_CODE', 'AF_SHARE_PLAN'];
  keys.forEach((key) => MkkvStorage.delete(key));
  handleOneLinkDeepLinking({ deepLinkStatus: 'FOUND', data });
  const stored = keys.map((key) => [key, MkkvStorage.getString(key)]).filter(([, value]) => value);
  expect(Object.fromEntries(stored)).toEqual(expected);
  expect(reported()).toEqual([]);
});

it('reports an unknown kind of attribution link', () => {
  handleOneLinkDeepLinking({ deepLinkStatus: 'FOUND', data: { deep_link_value: 'profile' } });
  handleOneLinkDeepLinking({ deepLinkStatus: 'FOUND' });
  expect(reported()).toEqual(['handleOneLinkDeepLinking: Unknown deep link value: profile']);
});
