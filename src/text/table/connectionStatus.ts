export const connectionStatus = {
  offline: 'Offline',
  waiting: 'Waiting to connect',
};
