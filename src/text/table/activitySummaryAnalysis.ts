export const activitySummaryAnalysis = {
  title: 'More Analysis',
};
