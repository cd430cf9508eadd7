export const lockedModal = {};
