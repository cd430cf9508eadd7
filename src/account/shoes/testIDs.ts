export const myShoesScreenTestIDs = {
  screen: 'my-shoes-screen',
  empty: 'no-shoes-screen',
  addButton: 'add-shoe-btn',
  emptyAddButton: 'no-shoes-add-shoe-btn',
};

export const editShoeScreenTestIDs = {
  screen: 'edit-shoe-screen',
  brand: 'brand-input',
  model: 'model-input',
  color: 'color-input',
  name: 'nickname-input',
  distance: 'current-distance-input',
  saveButton: 'save-btn',
};

export const shoeOverviewScreenTestIDs = {
  screen: 'shoe-overview-screen',
  setActiveButton: 'set-active-btn',
  menuButton: 'shoe-action-menu-btn',
  edit: 'shoe-action-menu-edit',
  retire: 'shoe-action-menu-retire',
  delete: 'shoe-action-menu-delete',
  retireAlert: 'retire-shoe-confirm-alert',
  deleteAlert: 'delete-shoe-confirm-alert',
};
