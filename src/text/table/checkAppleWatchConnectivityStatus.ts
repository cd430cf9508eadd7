export const checkAppleWatchConnectivityStatus = {};
