export const createRace = {};
