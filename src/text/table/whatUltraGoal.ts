export const whatUltraGoal = {};
