export const howManyDays = {};
