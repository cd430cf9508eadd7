export const supportScreen = {};
