export const videoScreen = {};
