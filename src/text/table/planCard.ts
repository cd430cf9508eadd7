export const planCard = {};
