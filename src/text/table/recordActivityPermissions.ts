export const recordActivityPermissions = {};
