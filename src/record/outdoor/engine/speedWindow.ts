import { logger } from '@/services/logger';

export const SPEED_WINDOW_MS = 40_000;
/** Over a shorter time the error of two positions outweighs the way between them. */
const SHORTEST_SPAN_MS = 5000;

/** Speed over the last 40 s since it was cleared, by the fixes' own times: they may be taken in late, or all at once. */
export function createSpeedWindow() {
  let smoothSpeedData: { time: number; distance: number }[] = [];

  return {
    getSmoothedSpeed(time: number, distance: number, rawSpeed: number | null | undefined): number {
      if (time < (smoothSpeedData.at(-1)?.time ?? time)) smoothSpeedData = [];
      smoothSpeedData.push({ time, distance });
      while (smoothSpeedData[0]!.time < time - SPEED_WINDOW_MS) smoothSpeedData.shift();
      if (smoothSpeedData.length < 2) {
        logger.info('ROD: getSmoothedSpeed() smoothSpeedData has less than two values, using basic speed');
      }
      const oldest = smoothSpeedData[0]!;
      const span = time - oldest.time;
      return span < SHORTEST_SPAN_MS ? Math.max(0, rawSpeed || 0) : (distance - oldest.distance) / (span / 1000);
    },

    clear() {
      smoothSpeedData = [];
    },
  };
}
