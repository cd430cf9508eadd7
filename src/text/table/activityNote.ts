export const activityNote = {};
