export const strengthExerciseDetailModal = {};
