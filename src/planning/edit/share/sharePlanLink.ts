import { buildConfig } from '@/platform/buildConfig';
import { JOIN_KELVO_DEEP_LINK, REFER_PLAN, SHARE_PLAN } from '@/services/links';

/** Opens the questionnaire's entry for a friend's plan; empty when there is nothing to share. */
export type SharePlanLink = string;

/** A runner with an affiliate code refers friends, who get whichever plan is the active one. */
export function sharePlanLink({ orderId, affiliateCode }: { orderId: string; affiliateCode?: string }): SharePlanLink {
  const link = (word: string, value: string) =>
    `${JOIN_KELVO_DEEP_LINK}${buildConfig('AF_ROUTE_JOIN')}/${word}?deep_link_sub1=${value}`;
  if (affiliateCode) return link(REFER_PLAN, affiliateCode);
  return orderId ? link(SHARE_PLAN, encodeURIComponent(orderId)) : '';
}
