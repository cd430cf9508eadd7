export const actionCards = {};
