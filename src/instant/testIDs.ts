import type { RunType } from '@/api/enums';

const tiles: Partial<Record<RunType, string>> = {
  EASY_RUN: 'iw-types-easy',
  LONG_RUN: 'iw-types-long',
  TEMPO: 'iw-types-tempo',
  HILLS: 'iw-types-hills',
  INTERVALS: 'iw-types-intervals',
  RACE: 'iw-types-race',
};

export const instantWorkoutsTestIDs = {
  type: { screen: 'type-selection-screen', tiles },
  goal: {
    screen: 'configure-goal-screen',
    continue: 'continue',
    distance: 'distance-picker',
    duration: 'duration-picker',
  },
  list: { screen: 'workout-recommendation-screen', seeMore: 'see-more', card: 'recommendation-card' },
  recommendation: { screen: 'recommendation-detail-screen', select: 'iw-select-recommendation' },
  tour: { screen: 'iw-feature-tour-screen', next: 'next-button' },
};
