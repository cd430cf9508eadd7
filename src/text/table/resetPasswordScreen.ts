export const resetPasswordScreen = {
  title: 'Change your password',
  passwordPlaceholder: 'New password',
  passwordConfirmPlaceholder: 'Re-enter new password',
  continueBtn: 'Reset password',
  requestNewCodeBtn: 'Request new link',
  toastSuccess: 'Password reset successfully',
  expiredCodeErrorTitle: 'Reset password link has expired',
  expiredCodeErrorMessage: 'Please request a new link to reset your password',
};
