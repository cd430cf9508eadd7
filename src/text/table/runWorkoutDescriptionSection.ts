export const runWorkoutDescriptionSection = {};
