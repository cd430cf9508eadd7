export const planUpgradeBottomSheet = {};
