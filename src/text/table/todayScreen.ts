export const todayScreen = {};
