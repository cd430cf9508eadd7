export const weekOverviewCard = {};
