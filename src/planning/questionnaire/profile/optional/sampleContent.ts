import type { Ability } from '@/api/enums';

/** Sample content: these numbers of runners are invented. The experiments service can give the real ones. */
export const RUNNER_COUNTS: Partial<Record<Ability, string>> = {
  BEGINNER: '74k',
  INTERMEDIATE: '170k',
  ADVANCED: '110k',
  ELITE: '25k',
  ELITE_PLUS: '10k',
};

export const OTHER_RUNNER_COUNT = '30k';
