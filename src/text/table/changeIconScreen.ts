export const changeIconScreen = {};
