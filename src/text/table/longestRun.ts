export const longestRun = {
  title: 'What is your longest run?',
  subtitle:
    'Choose the longest run that you’ve completed over the past 4 weeks and would feel comfortable completing this week',
  currentLongestRun: 'Current Longest Run',
  tooLow: 'Please move to a lower ability level to enable this longest run distance',
  tooHigh: 'Please move to a higher ability level to enable this longest run distance',
  submit: 'Update',
};
