export const basicActivityResultScreen = {};
