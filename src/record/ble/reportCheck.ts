import { FASTEST_BELT } from '@/running/recording/constants';

import type { TreadmillReport } from './treadmillData';

/** In raw steps. No figure changes faster than `perSecond`, but for a belt that comes to rest. */
const LIMITS = {
  speed: { min: 0, max: FASTEST_BELT * 100, perSecond: 500 },
  inclination: { min: -100, max: 400, perSecond: 20 },
  positiveElevationGain: { min: 0, max: 65_534, perSecond: 50 },
  powerOutput: { min: 0, max: 2500, perSecond: 2500 },
} as const;
const FIGURES = ['speed', 'inclination', 'positiveElevationGain', 'powerOutput'] as const;

type Figures = Pick<TreadmillReport, (typeof FIGURES)[number]>;

/**
 * A damaged report must move neither belt nor deck. Some machines report a target as if they had reached it, so a leap
 * counts once the next report confirms it; until then the figure stands as it was. That the belt stands counts at once:
 * it may be the last thing that a machine says.
 */
export function createReportCheck() {
  let takenAt = 0;
  let heard: Figures = {};
  let trusted: Figures = {};

  function checkAgainst(known: Figures[], report: TreadmillReport, now: number): TreadmillReport {
    const checked = { ...report };
    const seconds = Math.max(1, (now - takenAt) / 1000);
    for (const name of FIGURES) {
      const value = report[name];
      if (value === undefined || (name === 'speed' && value === 0)) continue;
      const { min, max, perSecond } = LIMITS[name];
      const isNear = (before = value) => Math.abs(value - before) <= perSecond * seconds;
      if (value >= min && value <= max && known.some((figures) => isNear(figures[name]))) continue;
      if (trusted[name] === undefined) delete checked[name];
      else checked[name] = trusted[name];
    }
    return checked;
  }

  return {
    /** The report without what can't be true. */
    take(report: TreadmillReport, now: number): TreadmillReport {
      const checked = checkAgainst([trusted, heard], report, now);
      takenAt = now;
      heard = { ...heard, ...report };
      trusted = { ...trusted, ...checked };
      return checked;
    },

    /** The same for one that is only looked at, which confirms nothing: it may be the last one again. */
    check: (report: TreadmillReport, now: number) => checkAgainst([trusted], report, now),
  };
}
