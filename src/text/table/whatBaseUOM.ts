export const whatBaseUOM = {};
