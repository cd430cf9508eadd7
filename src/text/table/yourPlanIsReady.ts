export const yourPlanIsReady = {};
