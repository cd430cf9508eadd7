export const findYourRace = {};
