export const meetCoachScreen = {};
