export const strengthV2 = {};
