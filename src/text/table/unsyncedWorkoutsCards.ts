export const unsyncedWorkoutsCards = {};
