export const syncAppleWatchPermissions = {};
