import { planNoun } from '../words';

export const referralPlanDeepLinkModal = {
  title: (plan: string) => `Create your ${planNoun(plan)} to get started`,
  createButton: (plan: string) => `Create ${planNoun(plan)}`,
  planError: 'Plan referral link invalid.\nPlease try again.',
};
