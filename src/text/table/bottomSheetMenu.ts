export const bottomSheetMenu = {};
