export const userEditPbScreen = {};
