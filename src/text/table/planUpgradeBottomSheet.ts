export const planUpgradeBottomSheet = {
  title: 'Get our latest workouts',
  subTitle:
    'We’ve been working hard behind the scenes to make improvements to your plan. Press update to get all of our latest workouts and programming.\n\nChanges include:',
  changes: [
    'Improvements to scheduling engine',
    'New intervals and tempo workouts',
    'Improvements to paces, especially for runners over 28:00 5k where long-run paces have been made slightly more challenging',
  ],
  updateBtn: 'Update',
  dismissBtn: 'Dismiss',
  note: 'Note: some workouts may change on update of plan',
};
