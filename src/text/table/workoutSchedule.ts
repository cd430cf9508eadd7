export const workoutSchedule = {};
