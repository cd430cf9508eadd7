export const signInPasswordScreen = {
  title: 'What’s your password?',
  placeholder: 'Enter your password',
  signInButton: 'Sign in',
  forgottenPasswordBtn: 'Forgotten password?',
  authEmailPasswordError: 'Wrong email or password, please try again',
  networkError: 'Check your internet connection and try again',
  tooManyAttemptsError: 'Too many attempts, please try again later',
  unknownError: 'Oops, something went wrong. Please try again',
};
