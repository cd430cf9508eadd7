export const trainingCalendar = {};
