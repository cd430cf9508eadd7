export const whatPlanEndDay = {};
