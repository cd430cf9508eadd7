export const whatsYourName = {
  nameErrorMessage: 'Please enter 1 or more characters',
  nameErrorCharacters: 'Please enter your name',
  nameErrorNoSpaces: 'Please remove spaces from first name',
  title: 'Name',
  placeholder: 'Enter your first name',
  updateBtn: 'Update',
  done: 'Done',
};
