export const raceOverview = {};
