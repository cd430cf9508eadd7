export const trainingCalendar = {
  title: 'Calendar',
  save: 'Save',
  add: 'Add',
  delete: 'Delete workout',
  loadMore: 'Load more',
};
