export const bluetooth = {};
