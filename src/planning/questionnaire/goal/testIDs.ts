export const whatsYourGoalScreenTestIDs = {
  screen: 'whats-your-goal-screen',
  goals: {
    race: 'race',
    maintainence: 'maintenance',
    distance: 'distance',
    c2k5: 'c2k5',
    postNatal: 'post-natal',
    functionalFitness: 'functional-fitness',
    postInjuryRecovery: 'post-injury-recovery',
    postRaceRecovery: 'post-race-recovery',
    triathlon: 'triathlon',
  },
};

export const whatDistanceGoalScreenTestIDs = {
  screen: 'whats-distance-goal-screen',
  scrollView: 'scroll-view',
  customDistance: 'custom-distance',
  goals: {
    fiveK: 'fiveK',
    tenK: 'tenK',
    tenMile: 'tenMile',
    halfMarathon: 'halfMarathon',
    fullMarathon: 'fullMarathon',
    ultra: 'ultra',
  },
};

export const whatsYourC25kLevelScreenTestIDs = {
  screen: 'whats-your-c25k-level-screen',
  low: 'low',
  moderate: 'moderate',
  high: 'high',
};
