export const activitySummaryCard = {
  today: 'Today',
};
