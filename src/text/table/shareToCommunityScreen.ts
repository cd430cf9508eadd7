export const shareToCommunityScreen = {};
