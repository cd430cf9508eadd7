export const activitySummaryScreenTestIDs = {
  menuButton: 'menu-button',
  backButton: 'back-button',
  shareRunButton: 'share-run-button',
  editButton: 'edit-button',
  unlinkButton: 'unlink-button',
  deleteButton: 'delete-button',
  name: 'activity-name',
  description: 'activity-description',
  notes: 'activity-notes',
  addNotesButton: 'add-notes-button',
  distanceMetric: 'distance-metric',
  timeMetric: 'time-metric',
  paceMetric: 'pace-metric',
  deleteModal: 'delete-modal',
};

export const activityEditScreenTestIDs = {
  form: 'activity-edit-form',
  nameInput: 'activity-name-input',
  descriptionInput: 'activity-description-input',
  notesInput: 'activity-notes-input',
  updateButton: 'update-button',
};

export const activityNoteModalTestIDs = {
  modal: 'activity-note-modal',
  noteInput: 'activity-note-input',
  saveButton: 'save-button',
};
