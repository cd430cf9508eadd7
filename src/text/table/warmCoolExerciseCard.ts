export const warmCoolExerciseCard = {
  secondsLabel: 'secs',
};
