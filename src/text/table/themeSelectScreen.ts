export const themeSelectScreen = {};
