export const signUpScreen = {};
