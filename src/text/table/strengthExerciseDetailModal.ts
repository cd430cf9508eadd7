export const strengthExerciseDetailModal = {
  tip: (tip: string) => `💡 Tip: ${tip}`,
};
