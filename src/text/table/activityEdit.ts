export const activityEdit = {};
