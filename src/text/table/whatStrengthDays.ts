export const whatStrengthDays = {};
