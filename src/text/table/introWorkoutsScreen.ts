export const introWorkoutsScreen = {
  title: 'Here’s a guide to your plan',
  runTypeTitle: 'Types of run',
  continueBtn: 'Continue',
};
