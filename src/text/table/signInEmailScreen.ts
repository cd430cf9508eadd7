export const signInEmailScreen = {};
