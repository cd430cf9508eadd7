export const activityLaps = {};
