/** What a screen reader says of controls that show only a picture. */
export const spoken = {
  back: 'Go back',
  close: 'Close',
  share: 'Share',
  support: 'Support',
  present: 'Refer a friend',
  skipped: 'skipped',
  locked: 'locked',
};
