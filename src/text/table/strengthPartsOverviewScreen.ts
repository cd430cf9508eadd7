const perSide = (isPerSide: boolean) => (isPerSide ? ' / side' : ' ');

export const strengthPartsOverviewScreen = {
  partsTitle: (index: number) => (index === 0 ? 'Warm Up' : `Part ${index}`),
  partsSets: (count: number) => `${count} sets`,
  setReps: (count: number | string, isPerSide: boolean) => `${count} reps${perSide(isPerSide)}`,
  setSeconds: (count: number | string, isPerSide: boolean) => `${count} secs${perSide(isPerSide)}`,
  setHeader: (set: number) => `Set ${set}`,
  continueBtn: (nextPart: number) => `Continue to Part ${nextPart}`,
  completeBtn: 'Complete workout',
  timerBtnLabel: 'Rest',
  exerciseTimerBtnLabel: 'Timer',
  errorComplete: 'Something went wrong, please try again',
  stretchMessage: "💡 Tip: Don't forget to stretch at the end",
  nextExerciseBtn: 'NEXT EXERCISE',
};
