/**
 * Holds the test identifiers of three questionnaire screens, so that a screen and its tests can
 * share one spelling.
 */
export const whatTerrainGoalScreenTestIDs = { screen: 'what-terrain-goal-screen' };

export const whatsYourRunningAbilityScreenTestIDs = {
  screen: 'whats-your-running-ability-screen',
  options: { beginner: 'beginner', intermediate: 'intermediate', advanced: 'advanced', elite: 'elite' },
};

export const whatsYourRaceTimeScreenTestIDs = { screen: 'whats-your-race-time-screen', iRunText: 'i-run-text' };
