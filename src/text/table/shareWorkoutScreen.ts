export const shareWorkoutScreen = {};
