export const trainWeekDetailScreen = {};
