import { logger } from '../logger';
import { deleteFromMkkvStorage } from './accessors';
import type { StoreKey } from './forms';
import {
  CONNECTED_APPS_ASKED_KEY,
  GARMIN_AUTH_PENDING,
  ONELINK_PLAN_REFERRAL_CODE,
  OPEN_ANSWERS,
  OPEN_SESSION,
  PERSISTENCE_KEY,
  PUSH_NOTIFICATIONS_ASKED_KEY,
  RECORD_FIRST_HILL_WORKOUT,
  STRENGTH_ASKED_KEY,
  USER_ID,
} from './keys';

/** What belongs to the runner and not to the phone. What is unsent stays: it knows its owner. */
const PER_USER_KEYS: readonly StoreKey[] = [
  PUSH_NOTIFICATIONS_ASKED_KEY,
  CONNECTED_APPS_ASKED_KEY,
  STRENGTH_ASKED_KEY,
  USER_ID,
  RECORD_FIRST_HILL_WORKOUT,
  OPEN_ANSWERS,
  'LAST_HISTORY',
  'PENDING_ACTIVITY',
  'TIME_ZONE_SENT',
];

/** A referral stored before the sign-up has to survive it, so only a full sign-out clears these. */
const FULL_SIGN_OUT_KEYS: readonly StoreKey[] = [
  ONELINK_PLAN_REFERRAL_CODE,
  PERSISTENCE_KEY,
  OPEN_SESSION,
  GARMIN_AUTH_PENDING,
];

export function clearMkkvStorageOnSignOut({ clearAll = false }: { clearAll?: boolean } = {}): void {
  PER_USER_KEYS.forEach(deleteFromMkkvStorage);
  if (clearAll) FULL_SIGN_OUT_KEYS.forEach(deleteFromMkkvStorage);
  logger.info('Cleared the store for the sign-out');
}
