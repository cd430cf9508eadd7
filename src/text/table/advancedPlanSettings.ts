export const advancedPlanSettings = {
  title: 'Advanced settings',
  planSettings: 'Plan Settings',
  weeklyMileage: 'Current Weekly Mileage',
  longestRun: 'Longest Run',
  trainingMode: 'Training Mode',
  terrain: 'Terrain',
};
