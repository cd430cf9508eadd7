export const allPlans = {};
