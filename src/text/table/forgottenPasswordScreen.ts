export const forgottenPasswordScreen = {
  title: 'Enter your email to reset your password',
  subTitle: 'If your email matches a valid account we will send a reset link',
  placeholder: 'Enter your email',
  sendLinkBtn: 'Send reset link',
  backToLoginBtn: 'Back to login',
  bottomSheetTitle: 'Reset email has been sent',
  openMailBtn: 'Open Mail App',
};
