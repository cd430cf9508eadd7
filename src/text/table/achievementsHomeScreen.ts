export const achievementsHomeScreen = {};
