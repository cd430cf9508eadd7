export const whatStartDate = {
  title: 'When do you want to start your plan?',
  subtitle: 'Pick a start date that suits you best (you can change this later)',
  options: {
    now: 'Now',
    today: 'Today',
    tomorrow: 'Tomorrow',
    monday: 'Monday',
    weekPlan: 'Week Plan',
    planLengthPlan: (weeks: number) => `${weeks} Week Plan`,
    custom: 'Custom',
  },
  info: {
    day: 'Recommended for maximum training time',
    long: 'Recommended for longer training time',
    medium: 'Recommended for balanced training amount',
    short: 'Recommended for fast-track training',
  },
  selectDate: 'Please select date',
  continueBtn: 'Continue',
  updateBtn: 'Update',
  selectionError: 'Error. Please return to previous screen and try again',
};
