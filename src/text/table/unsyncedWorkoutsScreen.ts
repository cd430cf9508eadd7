export const unsyncedWorkoutsScreen = {
  title: 'Unsynced Activities',
  syncWorkoutsButtonLabel: 'Sync activities',
  deleteWorkoutsButtonLabel: 'Delete all',
  syncErrorToastTitle: 'Failed to sync activities. Please try again later or contact us via the Support tab.',
  noUnsyncedWorkouts: 'No unsynced activities',
};
