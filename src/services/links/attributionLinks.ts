import type { AttributionDeepLink } from '@/platform/attribution';
import { crashReports } from '@/platform/crashReports';

import {
  AF_RACE_REFER_PLAN_ID,
  ONELINK_PLAN_REFERRAL_CODE,
  setSharePlanDeepLinkParamsToMkkvStorage,
  setStringToMkkvStorage,
} from '../store';
import * as words from './pathWords';

export const DEEP_LINK_VALUE_INTERNAL = 'internal';
export const DEEP_LINK_VALUE_PARTNER = 'partner';
export const DEEP_LINK_VALUE_PLAN_REFERRAL = 'plan_referral';
export const DEEP_LINK_VALUE_SHARE_PLAN = 'shareplan';
export const DEEP_LINK_VALUE_REFER_PLAN = 'referplan';
export const DEEP_LINK_VALUE_RACE_REFER = 'race_plan_referral';
export const DEEP_LINKVALUE_APP_LINKS = 'app_deep_link';

/** Their address does the navigation; there is nothing to store. */
const NAVIGATING_VALUES: readonly string[] = [
  DEEP_LINKVALUE_APP_LINKS,
  words.SHARE_YOUR_PLAN,
  words.STRENGTH,
  words.REARRANGE_WEEK,
  words.RACE_REFER,
  words.PERFORMANCE,
  words.ARTICLE,
  words.INTERCOM_SUPPORT,
  words.ENABLE_NOTIFICATIONS,
];

/** Keeps what a resolved attribution link refers to, for the questionnaire and the Train tab to pick up later. */
export function handleOneLinkDeepLinking({ data }: AttributionDeepLink): void {
  const value = data?.deep_link_value;
  if (!data || !value) return;
  const { deep_link_sub1: reference, deep_link_sub2: raceId, plan } = data;

  if (value === DEEP_LINK_VALUE_PARTNER) {
    if (raceId) setStringToMkkvStorage(AF_RACE_REFER_PLAN_ID, raceId);
  } else if (value === DEEP_LINK_VALUE_PLAN_REFERRAL) {
    const planId = reference || plan;
    if (planId) setStringToMkkvStorage(ONELINK_PLAN_REFERRAL_CODE, planId);
  } else if (value === DEEP_LINK_VALUE_SHARE_PLAN) {
    if (reference) setSharePlanDeepLinkParamsToMkkvStorage({ param: reference, action: 'share' });
  } else if (value === DEEP_LINK_VALUE_REFER_PLAN) {
    if (reference) setSharePlanDeepLinkParamsToMkkvStorage({ param: reference, action: 'refer' });
  } else if (value === DEEP_LINK_VALUE_RACE_REFER) {
    if (reference) setStringToMkkvStorage(AF_RACE_REFER_PLAN_ID, reference);
  } else if (!NAVIGATING_VALUES.includes(value)) {
    crashReports.message(`handleOneLinkDeepLinking: Unknown deep link value: ${value}`);
  }
}

/** A shared plan is asked for by its order, a referred one by the friend's code. */
export const determineParams = (reference?: string, action?: string) => ({
  orderId: action === 'share' ? reference : undefined,
  affiliateCode: action === 'refer' ? reference : undefined,
});
