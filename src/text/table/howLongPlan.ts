export const howLongPlan = {
  title: 'How long do you want your plan to be?',
  subtitle: 'Choose how long you would like your plan to be (you can change this later)',
  options: {
    planLengthPlan: (weeks: number) => `${weeks} Weeks`,
    customLength: 'Custom Plan Length',
    weekCount: (weeks: number) => `${weeks} weeks`,
    customLengthInfo: '(select any number of weeks)',
    customDate: 'Custom End Date',
    customDateInfo: '(select any end date)',
  },
  selectDate: 'Please select date',
};
