import type { RunType } from '@/api/enums';

const TITLES: Record<RunType, string> = {
  LONG_RUN: 'Long Run',
  EASY_RUN: 'Easy Run',
  WALK_RUN: 'Walk-Run',
  INTERVALS: 'Intervals',
  HILLS: 'Hills',
  TEMPO: 'Tempo',
  TAPER_INTERVALS: 'Taper Intervals',
  RACE: 'Race',
  REST: 'Rest',
  FREE_RUN: 'Free Run',
  BRICK_RUN: 'Brick Run',
  TIME_TRIAL: 'Time Trial',
};

/** The name of a run's type. A day's own `runTitle` ("400m Repeats") is another text. */
export const runTypeTitle = (runType: RunType | null | undefined): string => (runType && TITLES[runType]) || '';
