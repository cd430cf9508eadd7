export const activitySummary = {};
