export const introWelcomeScreen = {
  title: (name?: string | null, planName?: string | null) =>
    `Hi${name ? ` ${name}` : ''}, welcome to your ${planName || 'plan'}`,
  subtitle: 'Your plan has been personalized for you. Good luck with your training!',
  continueBtn: 'Continue',
};
