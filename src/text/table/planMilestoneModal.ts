export const planMilestoneModal = {
  halfway: {
    title: (name?: string | null) => `Halfway there${name ? `, ${name}` : ''}!`,
    subtitle: 'Huge congratulations on reaching the halfway point of your plan!',
  },
  complete: {
    title: (name?: string | null) => `Congratulations${name ? ` ${name}` : ''}, you did it!`,
    subtitle: 'Huge congratulations on reaching the end of your plan!',
  },
  continueBtn: 'Continue',
};
