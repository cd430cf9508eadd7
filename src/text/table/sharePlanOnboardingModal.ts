export const sharePlanOnboardingModal = {
  title: (owner: string, plan: string) => `Ready to join ${owner}'s ${plan}?`,
  subtitle:
    'You can complete the same plan as your friend or family member, your plans will be synced to run on the same days, with the same workouts. Your workouts will still be tailored to your own ability.',
  continueBtn: 'Continue',
  createOwnBtn: 'Create your own plan',
  errorMsg: 'Whoops, looks like something went wrong. Please try again or contact support.',
};
