export const activityControlButtons = {};
