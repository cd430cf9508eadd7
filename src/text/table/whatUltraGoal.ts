export const whatUltraGoal = {
  title: 'Choose ultra run a distance goal',
  subtitle: 'Pick the level that you think suits you best (you can change this later)',
  continueBtn: 'Continue',
  options: {
    fiftyK: '50k',
    oneHundredK: '100k',
    oneHundredTenK: '110k (2 days)',
    twoHundredTwentyK: '220k (5 days)',
  },
};
