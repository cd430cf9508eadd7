export const achievementsScreen = {};
