export const instantWorkouts = {};
