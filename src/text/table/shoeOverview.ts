export const shoeOverview = {};
