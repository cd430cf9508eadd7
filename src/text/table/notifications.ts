/** Sample content: the statistic and the subtitle's claim are not measured. Replace them before a release. */
export const notifications = {
  title: {
    partOne: 'You’re',
    statistic: '2x more likely',
    partTwo: 'to finish your plan with',
    notificationType: 'workout reminders',
  },
  subtitle: 'Runners that opt into push notifications are more likely to stick to their plan.',
  continueBtn: 'Continue',
  pickMe: 'Pick Me',
};
