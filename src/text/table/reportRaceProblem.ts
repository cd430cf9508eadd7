export const reportRaceProblem = {};
