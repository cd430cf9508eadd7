export const howManyDays = {
  title: 'How many days per week would you like to run?',
  subtitle: 'This should be at most once more than you currently run per week to reduce the risk of injury',
  optionLabel: (count: number) => `${count} Day${count > 1 ? 's' : ''}`,
  continueBtn: 'Continue',
  updateBtn: 'Update',
  infoText: 'Please select a number of days that will meet your schedule and running goals.',
};
