export const activitiesSummaryChart = {};
