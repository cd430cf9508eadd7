export const unsyncedWorkoutsCards = {
  title: (count: number) => `${count} ${count > 1 ? 'activities' : 'activity'} syncing...`,
  syncing: 'Activity syncing...',
  toSave: 'Your activity is finished. Tap here to save it.',
  syncFailed: 'Activity sync failed. Please try again later.',
};
