export const achievementsScreen = {
  title: 'Achievements',
};
