export const activitiesHomeTestIDs = {
  activitiesTabView: 'activities-tab-view',
  workoutsTab: 'workouts-tab',
  performanceTab: 'performance-tab',
  addManualActivityButton: 'add-manual-activity-button',
};

export const activitiesWorkoutsTabTestIDs = {
  root: 'activities-workouts-tab',
  activitySummaryCard: 'activity-summary-card',
};
