export const welcomeScreen = {};
