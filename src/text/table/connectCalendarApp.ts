export const connectCalendarApp = {};
