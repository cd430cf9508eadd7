export const strengthCard = {};
