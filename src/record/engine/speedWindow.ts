import { logger } from '@/services/logger';

export const SPEED_WINDOW_MS = 40_000;
/** Over a shorter time the error of two positions outweighs the way between them. */
const SHORTEST_SPAN_MS = 5000;

/** Speed over the last 40 s of moving time, since it was last cleared. */
export function createSpeedWindow() {
  let smoothSpeedData: { movingTime: number; distance: number }[] = [];

  return {
    getSmoothedSpeed(movingTime: number, distance: number, rawSpeed: number | null | undefined): number {
      smoothSpeedData.push({ movingTime, distance });
      while (smoothSpeedData[0]!.movingTime < movingTime - SPEED_WINDOW_MS) smoothSpeedData.shift();
      if (smoothSpeedData.length < 2) {
        logger.info('ROD: getSmoothedSpeed() smoothSpeedData has less than two values, using basic speed');
      }
      const oldest = smoothSpeedData[0]!;
      const span = movingTime - oldest.movingTime;
      return span < SHORTEST_SPAN_MS ? Math.max(0, rawSpeed || 0) : (distance - oldest.distance) / (span / 1000);
    },

    clear() {
      smoothSpeedData = [];
    },
  };
}
