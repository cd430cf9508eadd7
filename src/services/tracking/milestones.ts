import type { Ability, Watch } from '@/api/enums';
import { advertising } from '@/platform/advertising';
import { appAnalytics } from '@/platform/appAnalytics';
import { attribution } from '@/platform/attribution';
import { clock } from '@/platform/clock';

import { logger } from '../logger';
import {
  AF_TRACK_CALENDAR_ENABLED,
  AF_TRACK_CONNECT_WATCH,
  AF_TRACK_D3_RETAINED,
  AF_TRACK_FIRST_RUN,
  AF_TRACK_REGISTERED_FOR_RACE,
  AF_TRACK_SIGN_UP_RUNNING_ABILITY,
  type BooleanKey,
  FB_WATCH_PURCHASE_KEY,
  getBooleanFromMkkvStorage,
  setBooleanToMkkvStorage,
} from '../store';

type MilestoneEvent = [name: string, revenue?: string];

const HOUR_MS = 3_600_000;
const CALENDARS: readonly string[] = ['Calendar', 'GoogleCalendar', 'OutlookCalendar'];
const CONNECTED_WATCH_VALUE = 40;

const revenue = (amount: string) => ({ af_revenue: amount, af_currency: 'GBP' });

/** Reports a milestone once per installation. It stays due until every event was accepted. */
async function once(guard: BooleanKey, events: () => MilestoneEvent[]): Promise<void> {
  if (getBooleanFromMkkvStorage(guard)) return;
  try {
    for (const [name, amount] of events()) await attribution.logEvent(name, amount ? revenue(amount) : undefined);
    logger.info(`Milestone sent: ${guard}`);
    setBooleanToMkkvStorage(guard, true);
  } catch (error) {
    logger.info(`Milestone not sent: ${guard}`, error);
  }
}

/** What a connected watch is worth to the advertising. Tried only once: a second purchase would count double. */
async function logWatchPurchaseEvent(): Promise<void> {
  if (getBooleanFromMkkvStorage(FB_WATCH_PURCHASE_KEY)) return;
  try {
    advertising.logPurchase({
      amount: CONNECTED_WATCH_VALUE,
      currency: 'GBP',
      items: 1,
      contentType: 'WATCH',
      description: 'Watch Enabled',
    });
    await Promise.allSettled([
      appAnalytics.logPurchase({
        value: CONNECTED_WATCH_VALUE,
        currency: 'GBP',
        items: [{ item_id: 'mw_connect_watch', item_name: 'WATCH', price: CONNECTED_WATCH_VALUE }],
      }),
      attribution.logEvent('mw_connect_watch', revenue(String(CONNECTED_WATCH_VALUE))),
    ]);
  } catch (error) {
    logger.error('The watch purchase was not reported', error);
  }
  setBooleanToMkkvStorage(FB_WATCH_PURCHASE_KEY, true);
}

const trackEnabledCalendar = () =>
  once(AF_TRACK_CALENDAR_ENABLED, () => [['mw_enabled_calendar'], ['mw_user_value', '19.03']]);

/** A watch, a training service or a calendar was connected. */
export async function logConnectWatchEvent(watch: Watch): Promise<void> {
  try {
    await appAnalytics.logEvent('mw_connect_watch', { watch });
  } catch (error) {
    logger.info('The connected service was not reported', error);
  }
  if (CALENDARS.includes(watch)) return trackEnabledCalendar();
  await logWatchPurchaseEvent();
  await once(AF_TRACK_CONNECT_WATCH, () => [['mw_first_connect_watch'], ['mw_user_value', '16.52']]);
}

export const trackRegisteredForRace = (): Promise<void> =>
  once(AF_TRACK_REGISTERED_FOR_RACE, () => [['mw_registered_for_race'], ['mw_user_value', '12.95']]);

const ABILITY_REVENUE: Partial<Record<Ability, string>> = { ADVANCED: '21.69', ELITE: '21.92', ELITE_PLUS: '23.74' };
const getAbilityRevenueValue = (ability: Ability) => ABILITY_REVENUE[ability] ?? '16.23';

/** New runners are worth no event; their later plans may be. */
const UNREPORTED_ABILITIES: readonly string[] = ['NEW_TO_RUNNING', 'RETURNING_TO_RUNNING', 'BEGINNER'];

export async function trackSignUpRunningAbility(ability: Ability): Promise<void> {
  if (UNREPORTED_ABILITIES.includes(ability)) return;
  await once(AF_TRACK_SIGN_UP_RUNNING_ABILITY, () => [
    [`mw_${ability.toLowerCase()}_running_ability`],
    ['mw_user_value', getAbilityRevenueValue(ability)],
  ]);
}

export const trackFirstRunComplete = (): Promise<void> => once(AF_TRACK_FIRST_RUN, () => [['FirstRun']]);

const trackD3Retained = () => once(AF_TRACK_D3_RETAINED, () => [['D3Retained']]);

/** Are runners still here in the days after the third? */
export async function trackRetention(profileCreatedOn: number | null | undefined): Promise<void> {
  if (!profileCreatedOn) return;
  const hours = Math.floor(Math.abs(clock.now() - profileCreatedOn) / HOUR_MS);
  if (hours >= 72 && hours < 168) await trackD3Retained();
}
