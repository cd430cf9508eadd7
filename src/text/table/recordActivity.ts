export const recordActivity = {};
