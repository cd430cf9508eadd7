export const recordFeedback = {};
