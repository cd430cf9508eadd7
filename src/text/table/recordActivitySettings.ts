export const recordActivitySettings = {};
