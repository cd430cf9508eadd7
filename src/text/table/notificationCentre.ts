export const notificationCentre = {};
