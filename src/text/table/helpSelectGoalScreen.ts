export const helpSelectGoalScreen = {};
