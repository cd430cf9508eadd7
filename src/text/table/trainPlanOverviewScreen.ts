export const trainPlanOverviewScreen = {};
