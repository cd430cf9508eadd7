import type { GetActionCardsQuery } from '@/api';
import { clock } from '@/platform/clock';
import { simulatedDevice } from '@/platform/simulator';
import {
  CONNECTED_APPS_ASKED_KEY,
  LAST_DATE_REVIEWED,
  MkkvStorage,
  PUSH_NOTIFICATIONS_ASKED_KEY,
  STRENGTH_ASKED_KEY,
  WEEK_FIVE_REVIEWED,
  WEEK_ONE_REVIEWED,
} from '@/services/store';
import { calls } from '@/testing';

import { evaluateActionCards } from './evaluateActionCards';
import { shouldShowReviewCard } from './storeReview';

const DAY = 86_400_000;
const MINUTE = 60_000;
const SINCE = Date.UTC(2023, 6, 27);

interface Facts {
  profile?: object;
  order?: object | null;
  version?: string;
  hasWorkoutReminders?: boolean;
  adaptsPaces?: boolean;
}

/** The cards that are on, for a runner who has nothing left to do but for these facts. */
function cardsFor({ profile, order, version, hasWorkoutReminders = true, adaptsPaces = true }: Facts) {
  const data = {
    userProfile: { id: 'runner', acceptedTerms: true, appleWatch: true, createdOn: SINCE + 1000, ...profile },
    getActiveOrderV2: order === null ? null : { id: 'order', sessionsPerWeek: 2, ...order },
    getAppConfig: { recommendedAppVersion: version },
  } as unknown as GetActionCardsQuery;
  const cards = evaluateActionCards({ data, hasWorkoutReminders, adaptsPaces });
  return Object.entries(cards).flatMap(([card, isOn]) => (isOn ? card : []));
}

const offer = { adaptabilityUpdateOffer: { paceShift: -10 } };
const noStrength = { sessionsPerWeek: 0 };

beforeEach(() => simulatedDevice.phone.set({ version: '4.9.3' }));

test.each<[string, Facts, string[]]>([
  ['nothing', {}, []],
  ['terms', { profile: { acceptedTerms: false } }, ['TERMS_AND_CONDITIONS']],
  ['no device', { profile: { appleWatch: false } }, ['CONNECTED_APPS']],
  ['a connected service', { profile: { appleWatch: false, corosToken: { accessToken: 'token' } } }, []],
  ['an account as old as the card', { profile: { appleWatch: false, createdOn: SINCE } }, []],
  ['no reminders', { hasWorkoutReminders: false }, ['PUSH_NOTIFICATIONS']],
  ['no strength plan', { order: noStrength }, ['STRENGTH']],
  ['no plan', { order: null }, []],
  ['a better plan', { order: { upgradeRecommended: true } }, ['RECOMMENDED_PLAN_UPDATE']],
  ['a personal best', { order: { raceTimeUpdateOffer: { key: 'FIVE_K' } } }, ['RACE_TIME_UPDATE']],
  ['the installed version', { version: '4.9.3' }, []],
  ['a newer version', { version: '4.10.0' }, ['RECOMMENDED_APP_UPDATE']],
  ['new paces', { order: { ...offer, adaptabilityStatus: 'CONFIDENT_MISSING_TARGETS' } }, ['PACE_ADAPTABILITY_UPDATE']],
  ['fitting paces', { order: { ...offer, adaptabilityStatus: 'ON_PACE' } }, []],
  ['paces without an offer', { order: { adaptabilityStatus: 'CONFIDENT_MISSING_TARGETS' } }, []],
  [
    'paces that aren’t adapted',
    { order: { ...offer, adaptabilityStatus: 'CONFIDENT_MISSING_TARGETS' }, adaptsPaces: false },
    [],
  ],
])('%s', (_, facts, expected) => {
  expect(cardsFor(facts)).toEqual(expected);
});

test('answered cards stay away, strength for 90 days', () => {
  const facts: Facts = { profile: { appleWatch: false }, order: noStrength, hasWorkoutReminders: false };
  MkkvStorage.set(CONNECTED_APPS_ASKED_KEY, true);
  MkkvStorage.set(PUSH_NOTIFICATIONS_ASKED_KEY, true);
  simulatedDevice.clock.stop();
  MkkvStorage.set(STRENGTH_ASKED_KEY, clock.now() - 90 * DAY);
  expect(cardsFor(facts)).toEqual([]);
  simulatedDevice.clock.advance(MINUTE);
  expect(cardsFor(facts)).toEqual(['STRENGTH']);
});

describe('a review', () => {
  const reviewed = () => [WEEK_ONE_REVIEWED, WEEK_FIVE_REVIEWED].map((key) => !!MkkvStorage.getBoolean(key));

  it('is asked for by the store after the first week, once', async () => {
    expect(await shouldShowReviewCard(true, false)).toBe(false);
    expect(await shouldShowReviewCard(true, false)).toBe(false);
    expect(calls('review', 'ask')).toHaveLength(1);
    expect(MkkvStorage.getString(LAST_DATE_REVIEWED)).toBeUndefined();
  });

  it.each(['can’t', 'fails to'])('is asked for by the card when the store %s ask', async (how) => {
    if (how === 'can’t') simulatedDevice.review.set({ isAvailable: false });
    else simulatedDevice.fail('review.ask', 'No store');
    expect(await shouldShowReviewCard(true, false)).toBe(true);
  });

  it('is asked for again after the fifth week, more than 90 days later', async () => {
    MkkvStorage.set(WEEK_ONE_REVIEWED, true);
    simulatedDevice.clock.stop();
    // Stored without its milliseconds.
    simulatedDevice.clock.set(SINCE);
    MkkvStorage.set(LAST_DATE_REVIEWED, new Date(SINCE).toString());
    simulatedDevice.clock.advance(90 * DAY);
    expect([await shouldShowReviewCard(true, true), reviewed()]).toEqual([false, [true, false]]);
    simulatedDevice.clock.advance(MINUTE);
    expect([await shouldShowReviewCard(true, true), reviewed()]).toEqual([true, [true, true]]);
    expect(await shouldShowReviewCard(true, true)).toBe(false);
  });
});
