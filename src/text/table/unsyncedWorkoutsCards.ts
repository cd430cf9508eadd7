export const unsyncedWorkoutsCards = {
  title: (count: number) => `${count} ${count > 1 ? 'activities' : 'activity'} syncing...`,
  syncing: 'Activity syncing...',
  syncFailed: 'Activity sync failed. Please try again later.',
};
