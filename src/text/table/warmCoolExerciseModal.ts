export const warmCoolExerciseModal = {
  tip: (tip: string) => `💡 Tip: ${tip}`,
  /** For an exercise without a tip of its own. */
  usualTip: 'Move smoothly and keep breathing.',
  duration: (seconds: number, isPerSide: boolean) => `${seconds} secs ${isPerSide ? '/ side' : ''}`,
};
