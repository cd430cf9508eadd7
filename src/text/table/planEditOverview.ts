export const planEditOverview = {};
