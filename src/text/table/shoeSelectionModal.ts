export const shoeSelectionModal = {
  title: 'My Shoes',
  otherCard: 'Other / None',
  subtitle: 'Select shoes for your run',
  done: 'Done',
  addShoe: 'Add Shoe',
};
