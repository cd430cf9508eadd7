export const signInPasswordScreen = {};
