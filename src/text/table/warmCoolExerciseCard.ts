export const warmCoolExerciseCard = {};
