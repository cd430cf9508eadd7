export const calendarSyncScreen = {};
