export const planEditRecentPlansScreen = {
  title: 'Recent Plans',
  activePlanTitle: 'Your active plan',
  otherPlansTitle: 'Your other plans',
  completedPlansTitle: 'Your completed plans',
  switchTitle: 'Are you sure you want to change your active plan?',
  switchSubTitle:
    'You’re about to change the plan that will show up in your app. You can always come back here to change your plan back.',
  switchToastSuccess: 'Plan changed',
  confirmSwitch: 'Confirm change',
  confirmError: 'Something went wrong, please try again',
  cancel: 'Cancel',
  switch: 'Switch',
  active: 'Active',
  deleteTitle: 'Delete plan?',
  deleteMessage: 'Are you sure you want to delete your plan? This can’t be undone.',
  confirmBtn: 'Delete plan',
  secondaryBtn: 'Not now',
};
