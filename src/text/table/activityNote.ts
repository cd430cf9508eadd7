export const activityNote = {
  title: 'Add notes',
  placeholder: 'Please add some notes',
  saveBtn: 'Save',
};
