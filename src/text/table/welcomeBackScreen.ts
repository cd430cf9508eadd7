export const welcomeBackScreen = {};
