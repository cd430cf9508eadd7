export const resetPasswordScreen = {
  title: 'Change your password',
  passwordPlaceholder: 'New password',
  passwordConfirmPlaceholder: 'Re-enter new password',
  passwordsDiffer: 'Passwords must match',
  continueBtn: 'Reset password',
  unknownError: 'Something went wrong. Please try again.',
  requestNewCodeBtn: 'Request new link',
  toastSuccess: 'Password reset successfully',
  expiredCodeErrorTitle: 'Reset password link has expired',
  expiredCodeErrorMessage: 'Please request a new link to reset your password',
  olderCodeErrorMessage: 'Please use the link in the newest email, or request a new one',
};
