import { logger } from '@/services/logger';

export const SPEED_WINDOW_MS = 40_000;
/** Over a shorter time the error of two positions outweighs the way between them. */
const SHORTEST_SPAN_MS = 5000;
/** Until then it still outweighs what a runner could do about it. */
const TELLING_SPAN_MS = 20_000;
/** In m/s. */
export const SLOWEST_WALK = 0.6;
/** Whoever is so much slower all at once has stood in between, or walks now. */
const STOPPED = 0.5;

interface Fix {
  time: number;
  distance: number;
}

/**
 * Speed over the last 40 s since it was cleared, by the fixes' own times: they may be taken in late, or all at once. It
 * begins anew with the first fix after a stop, since nobody knows when the way to that fix began.
 */
export function createSpeedWindow() {
  /** Of the last 40 s, with one before them. */
  let fixes: Fix[] = [];
  /** Those up to here only tell whether the runner stands. */
  let ignoredUntil = -Infinity;
  let span = 0;
  let speed = 0;

  return {
    getSmoothedSpeed(time: number, distance: number, rawSpeed: number | null | undefined): number {
      if (time < (fixes.at(-1)?.time ?? time)) [fixes, ignoredUntil] = [[], -Infinity];
      const speedSince = (fix: Fix) => (distance - fix.distance) / ((time - fix.time) / 1000);
      const before = fixes.findLast((fix) => time - fix.time >= SHORTEST_SPAN_MS);
      // At first nobody knows: whoever presses Start puts the phone away, and then sets off.
      if (!before || speedSince(before) < Math.max(SLOWEST_WALK, speed * STOPPED)) [ignoredUntil, speed] = [time, 0];

      fixes.push({ time, distance });
      while (fixes[1] && fixes[1].time < time - SPEED_WINDOW_MS) fixes.shift();
      const oldest = fixes.find((fix) => fix.time > ignoredUntil && fix.time >= time - SPEED_WINDOW_MS);
      span = oldest ? time - oldest.time : 0;
      if (!span) logger.info('ROD: getSmoothedSpeed() smoothSpeedData has less than two values, using basic speed');
      if (!oldest || span < SHORTEST_SPAN_MS) return Math.max(0, rawSpeed || 0);
      return (speed = speedSince(oldest));
    },

    /** Whether the last speed is worth saying. */
    isTelling: () => span >= TELLING_SPAN_MS,

    clear() {
      ignoredUntil = fixes.at(-1)?.time ?? ignoredUntil;
    },
  };
}
