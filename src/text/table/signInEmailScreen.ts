import type { LoginType } from '@/api/enums';

import { formatProviders } from '../words';

export const signInEmailScreen = {
  title: 'What’s your email address?',
  titleLogBackIn: (name?: string | null) =>
    name ? `Would you like to continue as ${name}?` : 'Please log back in to continue',
  continueBtn: 'Continue',
  useAnotherAccount: 'No, use another account',
  placeholder: 'Enter your email',
  or: 'Or',
  signInGoogle: 'Sign in with Google',
  continueWithGoogle: 'Continue with Google',
  signInFacebook: 'Sign in with Facebook',
  continueWithFacebook: 'Continue with Facebook',
  signInApple: 'Sign in with Apple',
  continueWithApple: 'Continue with Apple',
  signInTitleLoginType: 'Sign in to Kelvo',
  signInIncorrectAuthTypeDescription: (methods: readonly (LoginType | Lowercase<LoginType>)[]) =>
    methods.length === 1 && methods[0]?.toUpperCase() === 'EMAIL'
      ? 'This account was recently used to sign in to Kelvo through email. Please enter your password to continue.'
      : `This account was recently used to sign in to Kelvo through ${formatProviders(methods)}. Please use one of the following sign-in options.`,
};
