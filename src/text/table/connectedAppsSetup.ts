export const connectedAppsSetup = {};
