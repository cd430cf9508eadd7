export const whatsYourEmailScreen = {
  email: 'Email',
  done: 'Done',
  placeHolder: 'Enter your email address',
  confirmModalTitle: 'Update your email?',
  confirmModalMessage: (email: string) =>
    `Are you sure you want to update your email to **${email}**? You will need to use this email to log-in in the future.`,
  emailAlreadyExistsError: 'This email is already in use',
  usedSocialLoginError:
    'You cannot change your email as your account is linked to a social provider (e.g., Apple, Google)',
};
