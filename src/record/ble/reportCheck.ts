import { FASTEST_BELT } from '@/running/recording/constants';

import type { TreadmillReport } from './treadmillData';

/** In raw steps. Belts and decks rise no faster than `perSecond`. */
const LIMITS = {
  speed: { min: 0, max: FASTEST_BELT * 100, perSecond: 500 },
  inclination: { min: -100, max: 400, perSecond: 20 },
} as const;
const FIGURES = ['speed', 'inclination'] as const;

type Figures = Pick<TreadmillReport, (typeof FIGURES)[number]>;

/**
 * A damaged report must lead to no faster belt and no steeper deck. Some machines report a target as if they had reached
 * it, so a leap counts once the next report confirms it; until then the figure stands as it was. A fall counts at once:
 * it may be the last thing that a machine says.
 */
export function createReportCheck() {
  let takenAt = 0;
  let heard: Figures = {};
  let trusted: Figures = {};

  function checkAgainst(before: Figures, report: TreadmillReport, now: number): TreadmillReport {
    const checked = { ...report };
    const seconds = Math.max(1, (now - takenAt) / 1000);
    for (const name of FIGURES) {
      const value = report[name];
      const { min, max, perSecond } = LIMITS[name];
      const highest = Math.min(max, (before[name] ?? max) + perSecond * seconds);
      if (value === undefined || (value >= min && value <= highest)) continue;
      if (trusted[name] === undefined) delete checked[name];
      else checked[name] = trusted[name];
    }
    return checked;
  }

  return {
    /** The report without what can't be true. */
    take(report: TreadmillReport, now: number): TreadmillReport {
      const checked = checkAgainst(heard, report, now);
      takenAt = now;
      heard = { ...heard, ...report };
      trusted = { ...trusted, ...checked };
      return checked;
    },

    /** The same for one that is only looked at, which confirms nothing: it may be the last one again. */
    check: (report: TreadmillReport, now: number) => checkAgainst(trusted, report, now),
  };
}
