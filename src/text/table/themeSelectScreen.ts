export const themeSelectScreen = {
  optionSystem: {
    label: 'Use Device Settings',
    info: 'Automatically set the theme based on the Light or Dark selection located in your device’s Display and Brightness settings ',
  },
  optionLight: {
    label: 'Light',
  },
  optionDark: {
    label: 'Dark',
  },
  applyBtn: 'Apply',
  loadingText: 'Applying theme',
};
