export const userEditPbScreen = {
  title: (value: string) => `Enter your ${value}`,
  saveBtn: 'Save',
};
