import { clock } from '@/platform/clock';
import { review } from '@/platform/review';
import { logger } from '@/services/logger';
import {
  getBooleanFromMkkvStorage,
  getStringFromMkkvStorage,
  LAST_DATE_REVIEWED,
  MkkvStorage,
  setBooleanToMkkvStorage,
  WEEK_FIVE_REVIEWED,
  WEEK_ONE_REVIEWED,
} from '@/services/store';

export const DAY_MILLISECONDS = 86_400_000;
const DAYS_BETWEEN_REQUESTS = 90;

/** The store's own question. Whether the runner saw it, nobody can say. */
async function showInAppReview(): Promise<boolean> {
  try {
    if (!(await review.isAvailable())) {
      logger.info('In app review not available');
      return false;
    }
    await review.ask();
    logger.info('In App Review successful');
    return true;
  } catch (error) {
    logger.info('Error requesting in app review', error);
    return false;
  }
}

function isLongAgo(date: string): boolean {
  const days = Math.ceil(Math.abs(clock.now() - Date.parse(date)) / DAY_MILLISECONDS);
  // A date that can't be read would otherwise keep the question away for good.
  return Number.isNaN(days) || days > DAYS_BETWEEN_REQUESTS;
}

/**
 * Runners are asked once after their first week, by the store if it can, and once after their fifth, by our card.
 * Answers whether the card is due, and remembers that it was asked. Never fails.
 */
export async function shouldShowReviewCard(weekOneDone: boolean, weekFiveDone: boolean): Promise<boolean> {
  try {
    let isDue = false;
    if (weekOneDone && !getBooleanFromMkkvStorage(WEEK_ONE_REVIEWED)) {
      setBooleanToMkkvStorage(WEEK_ONE_REVIEWED, true);
      isDue = !(await showInAppReview());
    } else if (weekFiveDone && !getBooleanFromMkkvStorage(WEEK_FIVE_REVIEWED)) {
      const last = getStringFromMkkvStorage(LAST_DATE_REVIEWED);
      logger.debug('Last appstore request: ', last);
      isDue = !last || isLongAgo(last);
      if (isDue) setBooleanToMkkvStorage(WEEK_FIVE_REVIEWED, true);
    }
    // It fails on a full phone, which would ask again and again.
    if (isDue) MkkvStorage.set(LAST_DATE_REVIEWED, new Date(clock.now()).toString());
    return isDue;
  } catch (error) {
    logger.info('Error requesting in app review', error);
    return false;
  }
}
