import type { GetActionCardsQuery } from '@/api';
import { clock } from '@/platform/clock';
import { device } from '@/platform/device';
import { isVersionAbove } from '@/services/isVersionAbove';
import {
  CONNECTED_APPS_ASKED_KEY,
  getBooleanFromMkkvStorage,
  getNumberFromMkkvStorage,
  PUSH_NOTIFICATIONS_ASKED_KEY,
  STRENGTH_ASKED_KEY,
} from '@/services/store';

import type { ActionCards } from './actionCardTypes';
import { DAY_MILLISECONDS } from './storeReview';

/** Whoever came before it has long been asked. */
const CONNECTED_APPS_SINCE = Date.UTC(2023, 6, 27);
const STRENGTH_PAUSE_DAYS = 90;

interface Facts {
  /** Missing until it is known. */
  data: GetActionCardsQuery | undefined;
  hasWorkoutReminders: boolean | null | undefined;
  /** New paces are offered to some runners only. */
  adaptsPaces: boolean;
}

/** Decides about each card but the review's. A card that isn't named stays as it is. */
export function evaluateActionCards({ data, hasWorkoutReminders, adaptsPaces }: Facts): ActionCards {
  const { userProfile: profile, getActiveOrderV2: order, getAppConfig: config } = data ?? {};
  const cards: ActionCards = {
    TERMS_AND_CONDITIONS: !profile?.acceptedTerms,
    RECOMMENDED_PLAN_UPDATE: !!order?.id && order.upgradeRecommended === true,
    STRENGTH: !!order?.id && !order.sessionsPerWeek && isStrengthDue(),
    RACE_TIME_UPDATE: !!order?.raceTimeUpdateOffer,
    RECOMMENDED_APP_UPDATE:
      !!config?.recommendedAppVersion && isVersionAbove(config.recommendedAppVersion, device.version),
    PACE_ADAPTABILITY_UPDATE: adaptsPaces && !!order?.adaptabilityUpdateOffer && hasFinding(order.adaptabilityStatus),
  };

  const isConnected =
    profile?.appleWatch ||
    [profile?.garminToken, profile?.stravaToken, profile?.corosToken].some((token) => token?.accessToken);
  const isNewer = (profile?.createdOn ?? 0) > CONNECTED_APPS_SINCE;
  if (isNewer && !isConnected && !getBooleanFromMkkvStorage(CONNECTED_APPS_ASKED_KEY)) cards.CONNECTED_APPS = true;

  if (hasWorkoutReminders) cards.PUSH_NOTIFICATIONS = false;
  else if (!getBooleanFromMkkvStorage(PUSH_NOTIFICATIONS_ASKED_KEY)) cards.PUSH_NOTIFICATIONS = true;
  return cards;
}

function isStrengthDue(): boolean {
  const askedAt = getNumberFromMkkvStorage(STRENGTH_ASKED_KEY);
  return !askedAt || (clock.now() - askedAt) / DAY_MILLISECONDS > STRENGTH_PAUSE_DAYS;
}

type Status = NonNullable<GetActionCardsQuery['getActiveOrderV2']>['adaptabilityStatus'];

const hasFinding = (status: Status) => !!status && status !== 'DETERMINING' && status !== 'ON_PACE';
