export const welcomeToClubScreen = {};
