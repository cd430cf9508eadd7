export const strengthPartsOverviewScreen = {};
