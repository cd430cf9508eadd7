export const referralPlanDeepLinkModal = {
  title: (plan: string) => `Create your ${plan} to get started`,
  createButton: (plan: string) => `Create ${plan}`,
  planError: 'Plan referral link invalid.\nPlease try again.',
};
