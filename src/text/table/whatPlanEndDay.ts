/** "an ultra race", "an 8k race" */
const articleOf = (event: string) => (/^(ultra|8|11|18)/i.test(event) ? 'an' : 'a');

export const whatPlanEndDay = {
  title: (event: string) => `Which day do you want to do your ${event} race on?`,
  subtitle: (event: string) =>
    `The last run of your training plan will be ${articleOf(event)} ${event} race. Select the day that you want to go and get that personal best!`,
  continueBtn: 'Continue',
  updateBtn: 'Update',
};
