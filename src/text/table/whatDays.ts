/** How many days are still to be ticked, at least. */
export const mustSelectXDays = (count?: number | null) =>
  count
    ? `Please select at least ${count} day${count > 1 ? 's' : ''} to continue`
    : 'Please select more days to continue';

export const whatDays = {
  title: 'Which days of the week are you free to run on?',
  subtitle:
    'Please select every day available to you, spaced throughout the week, so we can choose the most optimal days to run.',
  continueBtn: 'Continue',
  updateBtn: 'Update',
  infoText: 'Please select the days that you are available to run.',
  mustSelectXDays,
};
