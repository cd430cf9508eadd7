export const introWelcomeScreen = {};
