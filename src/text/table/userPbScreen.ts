export const userPbScreen = {};
