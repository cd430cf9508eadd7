export const weeklyMileage = {};
