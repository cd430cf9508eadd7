export const referralPlanDeepLinkModal = {};
