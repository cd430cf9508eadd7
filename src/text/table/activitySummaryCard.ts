export const activitySummaryCard = {};
