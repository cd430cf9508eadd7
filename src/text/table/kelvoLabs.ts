export const kelvoLabs = {};
