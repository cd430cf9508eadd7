export const planMilestoneModal = {
  halfway: {
    title: (name?: string | null) => `Halfway there${name ? `, ${name}` : ''}!`,
    subtitle: 'Huge congratulations on reaching the halfway point of your plan!',
  },
  complete: {
    title: (name?: string | null) => `Congratulations${name ? ` ${name}` : ''}, you did it!`,
    subtitle: 'Huge congratulations on reaching the end of your plan!',
  },
  /** Whoever left the race on the way reads it, or whose phone did, or whose plan ended too soon. */
  unfinished: {
    title: (name?: string | null) => `The end of your plan${name ? `, ${name}` : ''}`,
    subtitle: 'What you have trained stays with you, and you can build on it.',
  },
  continueBtn: 'Continue',
};
