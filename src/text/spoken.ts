const withCount = (name: string, count: number, what: string) => (count > 0 ? `${name}, ${count} ${what}` : name);

/** What a screen reader says of controls that show only a picture. */
export const spoken = {
  back: 'Go back',
  close: 'Close',
  info: 'More information',
  achievements: 'Achievements',
  about: (title: string) => `About ${title}`,
  done: 'Done',
  previous: 'Previous',
  next: 'Next',
  loading: 'Loading',
  showPassword: 'Show password',
  hidePassword: 'Hide password',
  clearText: 'Clear text',
  share: 'Share',
  support: 'Support',
  present: 'Refer a friend',
  skipped: 'skipped',
  locked: 'locked',
  profilePicture: 'Profile picture',
  account: (offers: number) => withCount('Account', offers, 'new'),
  notifications: (unseen: number) => withCount('Notifications', unseen, 'new'),
  unsyncedWorkouts: 'Workouts waiting for upload',
};
