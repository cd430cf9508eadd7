export const advancedPlanSettings = {};
