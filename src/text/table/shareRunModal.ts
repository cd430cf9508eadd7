export const shareRunModal = {};
