export const forceUpdateScreen = {};
