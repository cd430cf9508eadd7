export const runTitle = {};
