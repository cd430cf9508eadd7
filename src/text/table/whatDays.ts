export const whatDays = {};
