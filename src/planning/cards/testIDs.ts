export const planEditRecentPlansScreenTestIDs = {
  screen: 'plan-edit-recent-plans-screen',
  activePlan: 'active-plan',
  incompletePlan: 'incomplete-plan',
  completedPlan: 'completed-plan',
  incompletePlanDeleteButton: 'incomplete-plan-delete-button',
  confirmSwitchBottomSheet: 'confirm-switch-bottom-sheet',
  confirmSwitchButton: 'confirm-switch-button',
  confirmDeleteDialog: 'confirm-delete-dialog',
};
