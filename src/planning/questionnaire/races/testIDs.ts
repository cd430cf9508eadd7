export const findYourRaceScreenTestIDs = {
  screen: 'find-your-race-screen',
  searchInput: 'search-input',
  raceCard: 'race-card',
  noRaceCard: 'no-race-card',
};

export const raceOverviewScreenTestIDs = { screen: 'race-overview-screen', selectRace: 'select-race-button' };

export const createRaceScreenTestIDs = { screen: 'create-race-screen', submit: 'create-race-button' };
