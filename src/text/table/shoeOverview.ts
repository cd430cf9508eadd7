export const shoeOverview = {
  runs: 'Runs',
  time: 'Time',
  wear: 'Wear',
  default: 'Set Active',
  unRetire: 'Un-Retire',
  editModal: {
    edit: 'Edit',
    retire: 'Retire Shoe',
    delete: 'Delete Shoe',
    cancel: 'Cancel',
  },
  retireModal: {
    title: 'Retire Shoe?',
    retireMessage:
      'Retiring a shoe will remove it from your list of shoes. In order to track you will need to un-retire the shoe. Are you sure you want to retire this shoe?',
    retire: 'Retire',
    cancel: 'Cancel',
  },
  deleteModal: {
    title: 'Delete Shoe?',
    deleteMessage:
      'Deleting a shoe will remove it from the list, and you will no longer be able to track against it. Are you sure you want to delete this shoe?',
    delete: 'Delete',
    cancel: 'Cancel',
  },
};
