export const planRecommendationScreenTestIDs = {
  screen: 'plan-recommendation-screen',
  createButton: 'create-plan-button',
  viewAllButton: 'view-all-plans-button',
};

export const planLearnMoreModalScreenTestIDs = {
  screen: 'plan-learn-more-modal-screen',
  title: 'plan-learn-more-modal-screen-title',
};
