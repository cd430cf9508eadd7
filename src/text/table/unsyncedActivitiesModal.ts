export const unsyncedActivitiesModal = {};
