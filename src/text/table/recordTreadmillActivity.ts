export const recordTreadmillActivity = {};
