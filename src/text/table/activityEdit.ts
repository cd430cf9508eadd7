export const activityEdit = {
  title: 'Edit Activity',
  nameTitle: 'Workout Name',
  descriptionTitle: 'Description',
  notesTitle: 'Private Notes',
  error: 'Error Updating Activity',
};
