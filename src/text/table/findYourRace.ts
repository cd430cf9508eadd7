export const findYourRace = {
  title: 'Find your race',
  subtitle: 'Search and select one of the top races or add your own',
  popularRaces: (country?: string | null) => `Popular Races${country ? ` in ${country}` : ''}`,
  searchPlaceholder: 'Search',
  raceCard: {
    multiple: 'Multiple',
    popular: 'Popular',
  },
  noRaceCard: {
    text: "Don't see your race?",
    button: 'Add race manually',
  },
};
