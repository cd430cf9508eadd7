export const unsyncedWorkoutsScreen = {};
