import { LINKS } from '../constants/links';

export const signUpScreen = {
  title: 'Sign up to Kelvo',
  continueBtn: 'Create account',
  emailPlaceholder: 'Enter your email',
  passwordPlaceholder: 'Enter a password',
  or: 'Or',
  signUpGoogle: 'Sign up with Google',
  signUpFacebook: 'Sign up with Facebook',
  signUpApple: 'Sign up with Apple',
  disclaimer: 'By signing up for Kelvo, you agree to our Terms and Conditions. View our Privacy Policy.',
  authError: 'Something went wrong, please try again',
  authNoEmailError:
    'Sorry we cannot support your account as it does not have a valid email address, please try a different option',
  defaultUsername: 'Runner',
  alreadyExistsError: 'This email address is already in use',
  termsAndConditionLink: LINKS.terms,
  privacyPolicyLink: LINKS.privacy,
};
