/** Of the screens that show a single week, and of the plan's actions there. */
export const trainWeekDetailScreenTestIDs = {
  screen: 'train-week-detail-screen',
  managePlanButton: 'manage-plan-button',
  completeWeekButton: 'complete-week-button',
  goToCurrentWeekButton: 'go-to-current-week-button',
  recordFreeRunButton: 'record-free-run-button',
};

export const trainPlanOverviewScreenTestIDs = { screen: 'train-plan-overview-screen' };
