export const sharePlanOnboardingModal = {};
