export const updateRaceTime = {};
