export const orderStatusScreen = {};
