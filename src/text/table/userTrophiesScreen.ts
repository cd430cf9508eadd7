export const userTrophiesScreen = {};
