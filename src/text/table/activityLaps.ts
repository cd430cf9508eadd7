export const activityLaps = {
  title: 'Laps',
};
