export const trainWeekEditScreen = {};
