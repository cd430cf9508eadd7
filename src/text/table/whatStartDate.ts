export const whatStartDate = {};
