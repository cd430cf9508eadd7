export const workoutSettings = {};
