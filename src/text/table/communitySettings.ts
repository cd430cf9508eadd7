export const communitySettings = {};
