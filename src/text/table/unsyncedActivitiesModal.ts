export const unsyncedActivitiesModal = {
  title: 'Unsynced activities',
  subtitle:
    'You have activities that have not been synced to the Kelvo servers. Signing out will permanently delete these activities. Are you sure you want to sign out?',
  confirmBtn: 'Sign out',
  cancelBtn: 'Cancel',
};
