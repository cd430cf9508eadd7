/*
 * Reports a registration to three services in turn, after checking storage for the account last
 * reported.
 */
import { advertising } from '@/platform/advertising';
import { appAnalytics } from '@/platform/appAnalytics';
import { attribution } from '@/platform/attribution';
import { logger } from '@/services/logger';
import {
  getStringFromMkkvStorage,
  ONBOARDING_SIGN_UP_METHOD,
  setStringToMkkvStorage,
  SIGN_UP_REPORTED_USER_ID,
  USER_ID,
} from '@/services/store';

/** Tells the advertising of a new account. Tried only once for each: a second report would count double. */
export async function reportSignUp(): Promise<void> {
  const userId = getStringFromMkkvStorage(USER_ID) ?? '';
  if (getStringFromMkkvStorage(SIGN_UP_REPORTED_USER_ID) === userId) return;
  // Stored before anything is sent, so a call made during the awaits below returns early.
  setStringToMkkvStorage(SIGN_UP_REPORTED_USER_ID, userId);
  const method = getStringFromMkkvStorage(ONBOARDING_SIGN_UP_METHOD) || 'email';
  // An error skips the reports after it, and is logged rather than passed to the caller.
  try {
    advertising.logRegistration(method);
    await attribution.logEvent('af_complete_registration', { af_registration_method: method });
    await appAnalytics.logEvent('sign_up', { method });
  } catch (error) {
    logger.info('Failed to log sign up events', error);
  }
}
