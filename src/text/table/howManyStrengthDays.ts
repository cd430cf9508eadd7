export const howManyStrengthDays = {};
