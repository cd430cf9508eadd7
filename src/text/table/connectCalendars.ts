export const connectCalendars = {};
