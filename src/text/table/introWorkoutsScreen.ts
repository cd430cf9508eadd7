export const introWorkoutsScreen = {};
