export const activitiesSummaryChart = {
  scrollToSee: 'Scroll to see previous weeks',
};
