export const forgottenPasswordTestIDs = {
  screen: 'forgotten-password-screen',
  form: 'form',
  emailInput: 'password-input',
  submitButton: 'submit-button',
  sheet: 'email-sent-bottom-sheet',
};

export const resetPasswordTestIDs = { screen: 'reset-password-screen' };
