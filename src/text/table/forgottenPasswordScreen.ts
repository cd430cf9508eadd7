export const forgottenPasswordScreen = {};
