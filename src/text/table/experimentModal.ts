export const experimentModal = {};
