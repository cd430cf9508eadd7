export const activitiesHomeScreen = {};
