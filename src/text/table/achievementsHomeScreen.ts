const praise = (phrase: string) => (name?: string | null) => `${phrase}${name ? ` ${name}` : ''}!`;

export const achievementsHomeScreen = {
  kelvoScoreTitle: 'Kelvo Score',
  noCompletedPlans: 'No completed plans (yet!)',
  noTrophiesTitle: 'No trophies to display',
  statistics: {
    totalDistance: 'Total distance',
    numRuns: 'Total activities',
    totalTime: 'Total time',
    runWorkoutsComplete: 'Plan runs completed',
    strengthWorkoutsComplete: 'Plan strength completed',
    mobilityWorkoutsComplete: 'Plan mobility completed',
    pilatesWorkoutsComplete: 'Plan pilates completed',
    longestRun: 'Longest run',
  },
  kelvoScore: {
    improvement: 'Keep following your plan and as you improve, so will your Kelvo score!',
    under25: praise('You can do it'),
    under50: praise('Keep it going'),
    under75: praise('Great job'),
    under100: praise('Nailing it'),
  },
};
