export const trainDayDetailScreen = {};
