export const planDetailsModal = {
  createBtn: 'Create this plan',
  learnMoreBtn: 'Learn more',
};
