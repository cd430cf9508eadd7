export const activitySummaryAnalysis = {};
