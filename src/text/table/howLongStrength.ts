export const howLongStrength = {
  title: 'How long would you like your strength workouts by default?',
  subtitle:
    "Please select how long you would like your Strength workouts to be. You'll be able to easily change this later if you have more, or less time than usual.",
  shortOnTime: 'Best for those short on time',
  popular: 'Most popular',
  recommended: 'Recommended for maximum benefit',
  optionLabel: (minutes: number | string) => `${minutes} minutes`,
  continueBtn: 'Continue',
  updateBtn: 'Update',
};
