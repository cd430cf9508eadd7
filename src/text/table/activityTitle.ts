export const activityTitle = {};
