export const whenLongRun = {};
