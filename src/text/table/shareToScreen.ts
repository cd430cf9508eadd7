export const shareToScreen = {};
