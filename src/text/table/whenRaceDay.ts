export const whenRaceDay = {};
