export const basicActivityResultScreen = {
  discard: 'Discard',
  title: 'Save Workout',
};
