export const shoeSelectionModal = {};
