export const whatsYourStrengthAbility = {
  title: 'How would you rate your strength ability?',
  subtitle: 'Pick the level that you think suits you best (you can change this later)',
  continueBtn: 'Continue',
  updateBtn: 'Update',
  beginnerTitle: 'Beginner',
  beginnerDescription: 'You have little to no experience in strength based training',
  intermediateTitle: 'Intermediate',
  intermediateDescription:
    'You have some experience in strength based training and are used to basic movements (e.g., front squats)',
  advancedTitle: 'Advanced',
  advancedDescription:
    'You have extensive experience in strength based training and are confident with all complex movements (e.g., overhead squats)',
  infoText:
    'This question will help determine your training volume and intensity. Pick the definition that best suits you.',
};
