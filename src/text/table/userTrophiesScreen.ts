export const userTrophiesScreen = {
  allTrophies: 'All Trophies',
  trophyTypeTitles: {
    planRuns: 'Plan Runs Complete',
    planStrength: 'Plan Strength Workouts Complete',
    planMobility: 'Plan Mobility Workouts Complete',
    planPilates: 'Plan Pilates Workouts Complete',
    totalDistance: 'Total Distance (All Activities)',
    maxDistance: 'Max Distance (Single Activity)',
    completedPlans: 'Completed Plans',
  },
};
