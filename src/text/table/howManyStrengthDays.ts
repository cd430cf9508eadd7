export const howManyStrengthDays = {
  title: 'How many strength sessions would you like per week?',
  subtitle:
    "More isn't always best! Choose what is best for you, your schedule and what you'll enjoy most.\n\nThis should be at most once more than you currently train per week to reduce the risk of injury. You can always add more sessions later!",
  optionLabel: (count: number) => `${count} Day${count > 1 ? 's' : ''}`,
  continueBtn: 'Continue',
  updateBtn: 'Update',
  infoText: 'Please select a number of sessions that will meet your schedule and strength goals.',
};
