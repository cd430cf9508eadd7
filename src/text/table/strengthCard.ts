export const strengthCard = {
  title: 'Kelvo Strength',
  subTitle: 'Set up Kelvo strength to get personalized strength and conditioning',
  primaryButton: 'Set up',
  secondaryButton: 'Not now',
};
