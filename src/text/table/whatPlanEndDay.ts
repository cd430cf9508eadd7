export const whatPlanEndDay = {
  title: (event: string) => `Which day do you want to do your ${event} race on?`,
  subtitle: (event: string) =>
    `The last run of your training plan will be a ${event} race. Select the day that you want to go and get that personal best!`,
  continueBtn: 'Continue',
  updateBtn: 'Update',
};
