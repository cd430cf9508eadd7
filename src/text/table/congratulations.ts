export const congratulations = {};
