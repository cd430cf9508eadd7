export const warmCoolExerciseModal = {};
