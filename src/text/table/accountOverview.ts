export const accountOverview = {};
