export const resetPasswordScreen = {};
