export const recordActivityResultScreenTestIDs = {
  title: 'record-activity-result-screen-title',
  input: { workoutName: 'workout-name-input', description: 'description-input', privateNotes: 'private-notes-input' },
  button: { saveButton: 'save-button', discardButton: 'discard-button' },
  discardModal: 'discard-modal',
};

export const syncToApplicationsTestIDs = {
  strava: 'sync-to-applications-strava',
  appleHealth: 'sync-to-applications-apple-health',
};
