export const planRecommendations = {
  title: 'Based on your goal and ability we recommend',
  createBtn: 'Select plan',
  viewAllBtn: 'View all plans',
};
