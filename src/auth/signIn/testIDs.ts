export const signInEmailScreenTestIDs = {
  screen: 'sign-in-email-screen',
  emailInput: 'email-input',
  continueButton: 'continue-button',
  signInWithAppleButton: 'sign-in-with-apple-button',
  signInWithGoogleButton: 'sign-in-with-google-button',
  signInWithFacebookButton: 'sign-in-with-facebook-button',
};
