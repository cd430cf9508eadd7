export const whatEquipment = {
  title: 'What equipment do you have available?',
  subtitle:
    'Select all equipment that you can easily access. Don’t worry if you don’t have any - we’ll work with bodyweight exercises instead!',
  startBtn: 'Start plan',
  updateBtn: 'Update',
};
