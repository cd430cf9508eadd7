export const connectionStatus = {};
