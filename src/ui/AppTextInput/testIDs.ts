export const appTextInputTestIDs = {
  errorMessage: 'error-message',
  button: { inlineButton: 'inline-button' },
};

export const signUpTestIDs = {
  signUpButton: 'sign-up-button',
  nameInput: 'name-input',
  emailInput: 'email-input',
  passwordInput: 'password-input',
  passwordVisibilityToggle: 'password-visibility-toggle',
  createAccountButton: 'create-account-button',
};
