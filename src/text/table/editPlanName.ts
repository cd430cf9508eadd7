export const editPlanName = {};
