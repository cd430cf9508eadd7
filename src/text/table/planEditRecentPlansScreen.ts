export const planEditRecentPlansScreen = {};
