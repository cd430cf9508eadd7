export const garminAuthSuccess = {};
