/** The buttons below every question. */
export const onboardingButtonTestIDs = {
  button: { continue: 'continue-button', advancedOptions: 'advanced-options-button', skip: 'skip-button' },
};

export const onboardingTitleTestIDs = {
  title: 'onboarding-title',
  infoButton: 'onboarding-title-info-button',
  subtitle: 'onboarding-subtitle',
};
