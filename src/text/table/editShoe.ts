export const editShoe = {};
