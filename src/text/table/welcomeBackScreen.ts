export const welcomeBackScreen = {
  resetPlanWarning: {
    title: 'Are you sure?',
    message: 'Restarting your plan will reset your progress back to the start and unlink any linked workouts.',
    confirm: 'OK',
    cancel: 'Cancel',
  },
};
