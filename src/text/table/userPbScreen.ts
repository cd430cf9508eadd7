export const userPbScreen = {
  records: 'Personal Records',
  fastest: 'Fastest',
  currentEstTime: 'Current est. time',
  addBtn: 'Add new personal record',
  milestones: 'Milestones',
  noMilestones: 'No milestones to display yet',
  deleteModal: {
    title: (time: string) => `Discard ${time} PB`,
    description: 'Are sure you want to discard this PB?',
    action: 'Delete',
    cancel: 'Cancel',
  },
};
