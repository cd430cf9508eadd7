import { device } from '@/platform/device';
import { logger } from '@/services/logger';
import { getStringFromMkkvStorage, MkkvStorage, SPECIAL_DAY, WHATS_NEW_KEY } from '@/services/store';
import { strings } from '@/text';
import type { SpecialDay } from '@/text/constants/plans';
import type { AppVersion, WhatsNewEntry } from '@/text/table/whatsNew';

import { checkForSpecialDayToday } from './specialDays';

export type Message =
  | { kind: 'specialDay'; specialDay: SpecialDay }
  | { kind: 'whatsnew'; version: string }
  | { kind: 'newFeature'; version: string; screen: NonNullable<WhatsNewEntry['newFeatureRoute']> };

export const newsOf = (version: string) => strings.whatsNew[version as AppVersion];

/**
 * What the runner has yet to be told. It counts as told from here on; on a special day the news wait. Throws on a full
 * phone, which would tell it again and again.
 */
export function takeDueMessage(): Message | undefined {
  const specialDay = checkForSpecialDayToday();
  return specialDay ? takeGreeting(specialDay) : takeNews(device.version);
}

function takeGreeting(specialDay: SpecialDay): Message | undefined {
  logger.info(`Check if we should show the special day modal for ${specialDay}`);
  if (getStringFromMkkvStorage(SPECIAL_DAY) === specialDay) return undefined;
  MkkvStorage.set(SPECIAL_DAY, specialDay);
  return { kind: 'specialDay', specialDay };
}

function takeNews(version: string): Message | undefined {
  const toldOf = getStringFromMkkvStorage(WHATS_NEW_KEY);
  logger.info(`appVersion: ${version}, whatsNewVersion: ${toldOf}`);
  if (toldOf === version) return undefined;
  logger.info('Show whats new modal');
  MkkvStorage.set(WHATS_NEW_KEY, version);

  const news = newsOf(version);
  if (news?.newFeatureRoute) return { kind: 'newFeature', version, screen: news.newFeatureRoute };
  return news && (!news.platform || news.platform === device.platform) ? { kind: 'whatsnew', version } : undefined;
}
