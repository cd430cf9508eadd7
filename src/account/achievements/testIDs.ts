export const userPbScreenTestIDs = {
  screen: 'user-pb-screen',
  time: 'pb-time',
  card: 'pb-card',
  addButton: 'add-new-pb-button',
  deleteButton: 'delete-pb-button',
};

export const userEditPbScreenTestIDs = { date: 'date-card', time: 'time-card', saveButton: 'save-button' };
