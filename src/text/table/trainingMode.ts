export const trainingMode = {};
