export const startDayConfirmation = {};
