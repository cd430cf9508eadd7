export const bottomSheetMenu = {
  cancel: 'Cancel',
};
