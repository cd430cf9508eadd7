export const lockedModal = {
  okBtn: 'Okay',
  skipBtn: 'Skip ahead',
  notNowBtn: 'Not now',
  uncompleteTimeLimitReachedTitle: (days: number) =>
    `This week will be ready in ${days} days - hang tight! Contact us if you need to go back to this week now`,
  skipWeekCompleteTitle: (week: number) =>
    `Complete Week ${week} to see this week or skip ahead in your plan\n\n⚠️ Please note, once you've skipped forward, you can't go back!`,
  skipWeekUncompleteTitle: (week: number) => `Please uncomplete Week ${week} first before going back to this week`,
  lastWeekSkippedTitle: 'Please un-complete this week first before going back',
  notActiveWeekCompleteTitle: (week: number) => `Please complete Week ${week} before completing this week`,
  lockedTitle: 'You’re moving too fast!',
  lockedUncompleteTitle: 'Hold on, wait a sec!',
  skipWeekLimit: 'You can only skip once per week',
  workoutLockedTitle: 'Workout Locked',
  workoutLockedMessage:
    'This workout is locked. Make sure you are on the correct week of your plan and contact us if you think there is a problem.',
};
