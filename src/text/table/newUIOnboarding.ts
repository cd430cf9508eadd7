export const newUIOnboarding = {};
