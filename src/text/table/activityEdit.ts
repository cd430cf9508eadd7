export const activityEdit = {
  title: 'Edit Activity',
  nameTitle: 'Workout Name',
  descriptionTitle: 'Description',
  notesTitle: 'Private Notes',
  error: 'Error Updating Activity',
  gone: (words: string) => `The activity that you changed was removed on another device: “${words}”`,
};
