export const planEditOverviewScreenTestIDs = {
  screen: 'plan-edit-overview-screen',
  startNewPlanButton: 'start-new-plan-button',
  sharePlanCell: 'share-plan-cell',
  viewRecentPlansButton: 'view-recent-plans-button',
  optionSelectCards: {
    runningAbility: 'running-ability',
    estimatedTime: 'estimated-time',
    runsPerWeek: 'runs-per-week',
    daysAvailable: 'days-available',
    longRun: 'long-run',
    raceDate: 'race-date',
    startDate: 'start-date',
    advancedSettings: 'advanced-settings',
  },
  additionalWorkoutCards: {
    strength: 'additional-workout-strength',
    mobility: 'additional-workout-mobility',
    pilates: 'additional-workout-pilates',
  },
};

export const strengthPlanManagementTableTestIDs = {
  header: 'strength-plan-management-table-header',
  delete: 'strength-plan-management-table-delete',
  rows: {
    strengthAbility: 'strength-plan-rows-strength-ability',
    strengthGoal: 'strength-plan-rows-strength-goal',
    sessionLength: 'strength-plan-rows-session-length',
    sessionsPerWeek: 'strength-plan-rows-sessions-per-week',
    daysAvailable: 'strength-plan-rows-days-available',
    equipment: 'strength-plan-rows-equipment',
  },
};
