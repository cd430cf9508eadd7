export const manageProfile = {};
