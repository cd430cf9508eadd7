export const planDetailsModal = {};
