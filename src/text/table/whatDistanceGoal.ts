export const whatDistanceGoal = {};
