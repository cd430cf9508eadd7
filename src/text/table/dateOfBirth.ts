export const dateOfBirth = {};
