export const whatTerrainGoal = {};
