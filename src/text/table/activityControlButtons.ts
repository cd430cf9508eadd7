export const activityControlButtons = {
  holdToFinish: 'Hold to Finish',
};
