export const howLongPlan = {};
