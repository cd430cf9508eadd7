export const planLearnMoreModal = {};
