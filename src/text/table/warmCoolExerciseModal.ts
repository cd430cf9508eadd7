export const warmCoolExerciseModal = {
  tip: (tip: string) => `💡 Tip: ${tip}`,
  duration: (seconds: number, isPerSide: boolean) => `${seconds} secs ${isPerSide ? '/ side' : ''}`,
};
