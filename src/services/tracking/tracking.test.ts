import { clock } from '@/platform/clock';
import { simulatedDevice } from '@/platform/simulator';

import { MkkvStorage } from '../store';
import {
  initTracking,
  logConnectWatchEvent,
  receiveAttributionLinks,
  setAttributionUser,
  trackRegisteredForRace,
  trackRetention,
  trackSignUpRunningAbility,
} from '.';

const GUARDS = ['FB_WATCH_PURCHASE_KEY', 'AF_TRACK_CONNECT_WATCH', 'AF_TRACK_CALENDAR_ENABLED', 'AF_TRACK_D3_RETAINED'];
const GUARDS_OF_PLANS = ['AF_TRACK_REGISTERED_FOR_RACE', 'AF_TRACK_SIGN_UP_RUNNING_ABILITY'];

beforeEach(() => {
  simulatedDevice.reset();
  [...GUARDS, ...GUARDS_OF_PLANS].forEach((key) => MkkvStorage.delete(key));
});

const callsTo = (facility: string) => simulatedDevice.calls.filter((call) => call.facility === facility);
const events = () =>
  simulatedDevice.calls
    .filter(({ call }) => call === 'logEvent' || call === 'logPurchase')
    .map(({ facility, args: [first, values] }) => {
      const details = values as { af_revenue?: string; watch?: string } | undefined;
      return [facility, typeof first === 'string' ? first : 'purchase', details?.af_revenue ?? details?.watch]
        .filter(Boolean)
        .join(' ');
    });

describe('start', () => {
  it('starts attribution last, after consent and customer id, with the runner who signed in meanwhile', async () => {
    await setAttributionUser('ann');
    expect(callsTo('attribution')).toEqual([]);
    await initTracking();
    const calls = callsTo('attribution').map(({ call }) => call);
    expect(calls.filter((call) => call !== 'setLinkDomains')).toEqual([
      'setConsent',
      'initialise',
      'setCustomerId',
      'start',
    ]);
    expect(callsTo('attribution').find(({ call }) => call === 'setCustomerId')!.args).toEqual(['ann']);
  });

  it.each([
    ['ios', 'granted', true],
    ['ios', 'denied', false],
    ['ios', 'unavailable', true],
    ['android', 'denied', true],
  ] as const)('on %s with the answer %s tracking is allowed: %s', async (platform, answer, isAllowed) => {
    simulatedDevice.phone.set({ platform });
    simulatedDevice.trackingConsent.set({ answer });
    await initTracking();
    expect(callsTo('appAnalytics')[0]!.args).toEqual([isAllowed]);
    expect(callsTo('attribution')[0]!.args).toEqual([{ dataUsage: isAllowed, adsPersonalisation: isAllowed }]);
    expect(callsTo('trackingConsent')).toHaveLength(platform === 'ios' ? 1 : 0);
  });

  it('goes on when services fail', async () => {
    ['trackingConsent.ask', 'attribution.initialise', 'attribution.setCustomerId'].forEach((name) =>
      simulatedDevice.fail(name, 'Down'),
    );
    await initTracking();
    expect(callsTo('appAnalytics')[0]!.args).toEqual([false]);
    expect(callsTo('attribution').at(-1)!.call).toBe('start');
  });

  it('reports an internal link and still keeps what it refers to', () => {
    const stop = receiveAttributionLinks();
    simulatedDevice.attribution.deliver({ deep_link_value: 'internal' });
    simulatedDevice.attribution.deliver({ deep_link_value: 'partner', deep_link_sub2: 'R1' }, 'NOT_FOUND');
    stop();
    expect(callsTo('crashReports').map(({ args }) => args[0])).toEqual([
      'Internal Deep Link',
      'handleOneLinkDeepLinking: Unknown deep link value: internal',
    ]);
    expect(MkkvStorage.getString('AF_RACE_REFER_PLAN_ID')).toBeUndefined();
  });
});

describe('milestones', () => {
  it('values the first watch as a purchase, and later services not at all', async () => {
    await logConnectWatchEvent('Garmin');
    expect(events()).toEqual([
      'appAnalytics mw_connect_watch Garmin',
      'advertising purchase',
      'appAnalytics purchase',
      'attribution mw_connect_watch 40',
      'attribution mw_first_connect_watch',
      'attribution mw_user_value 16.52',
    ]);
    simulatedDevice.calls.length = 0;
    await logConnectWatchEvent('Strava');
    expect(events()).toEqual(['appAnalytics mw_connect_watch Strava']);
  });

  it('reports a calendar apart from watches', async () => {
    await logConnectWatchEvent('GoogleCalendar');
    expect(events().slice(1)).toEqual(['attribution mw_enabled_calendar', 'attribution mw_user_value 19.03']);
  });

  it('tries a refused milestone again, but not the purchase', async () => {
    simulatedDevice.fail('attribution.logEvent', 'Refused');
    await logConnectWatchEvent('Garmin');
    simulatedDevice.fail('attribution.logEvent', null);
    simulatedDevice.calls.length = 0;
    await logConnectWatchEvent('Coros');
    expect(events().slice(1)).toEqual(['attribution mw_first_connect_watch', 'attribution mw_user_value 16.52']);
  });

  it('reports the ability of the first plan that is worth it', async () => {
    await trackRegisteredForRace();
    await trackSignUpRunningAbility('BEGINNER');
    await trackSignUpRunningAbility('ELITE_PLUS');
    await trackSignUpRunningAbility('ADVANCED');
    expect(events()).toEqual([
      'attribution mw_registered_for_race',
      'attribution mw_user_value 12.95',
      'attribution mw_elite_plus_running_ability',
      'attribution mw_user_value 23.74',
    ]);
  });

  it.each([
    [71, 0],
    [72, 1],
    [167, 1],
    [168, 0],
  ])('counts an account of %i hours as retained: %i', async (hours, expected) => {
    await trackRetention(clock.now() - hours * 3_600_000 - 1000);
    await trackRetention(undefined);
    expect(events()).toHaveLength(expected);
  });
});
