export const unsyncedWorkoutsScreen = {
  title: 'Unsynced Activities',
  syncWorkoutsButtonLabel: 'Sync activities',
  deleteWorkoutsButtonLabel: 'Delete all',
  syncErrorToastTitle: 'Failed to sync activities. Please try again later or contact us via the Support tab.',
  syncsLater: 'Save your current activity first. The others are synced after it.',
  deleteModal: {
    title: (count: number) => (count > 1 ? `Delete ${count} Activities?` : 'Delete Activity?'),
    message: 'What has not been synced cannot be restored once it is deleted.',
    delete: 'Delete',
    cancel: 'Cancel',
  },
  noUnsyncedWorkouts: 'No unsynced activities',
};
