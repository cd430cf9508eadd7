export const longestRun = {};
