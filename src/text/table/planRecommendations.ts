export const planRecommendations = {};
