export const myShoes = {
  noShoes: {
    title: 'Add new shoes',
    info: "Add some shoes to track your mileage in that pair. You'll be able to see your shoe mileage and when it's time to replace them.\n\n Let's log some miles!",
    submitBtn: 'Add Shoes',
  },
  hasShoes: {
    title: 'My Shoes',
    add: 'Add',
    retired: 'Retired',
  },
  shoeCard: {
    active: 'Active',
  },
};
