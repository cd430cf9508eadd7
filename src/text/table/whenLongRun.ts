export const whenLongRun = {
  title: 'Which day do you want to do your long runs on?',
  subtitle: 'Choose one to continue',
  continueBtn: 'Continue',
  updateBtn: 'Update',
  infoText:
    'Your weekly long run will be the longest session per week. Please select the day that will best suit your schedule.',
};
