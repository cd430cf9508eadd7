import type { UnitOfMeasurementV2 } from '@/api/enums';
import { metersPerUnit } from '@/text/units';

import { LONGEST_STRETCH_MS } from '../engine/progress';
import type { CueMemory } from './memory';

/** The time at a split that nobody measured. */
const UNKNOWN = -1;

interface Progress {
  lapDistance: number;
  /** Of the recording. */
  movingTime: number;
  unit: UnitOfMeasurementV2;
  /** The length of a split in that unit. */
  fraction: number;
}

/** Counts the kilometres or miles of a lap. */
export function createSplitCounter(memory: CueMemory) {
  let lastLength: number | undefined;
  /** Where the lap last moved on. */
  let last: { distance: number; time: number } | undefined;

  /** The runner may choose another length during a run. */
  function countAnew(length: number, lapDistance: number) {
    const lastSplitAt = (memory.get().nextSplit - 1) * (lastLength ?? length);
    const passed = Math.floor(lapDistance / length);
    memory.set({ nextSplit: passed + 1 });
    if (passed * length !== lastSplitAt) memory.set({ timeAtSplit: UNKNOWN });
  }

  /** The recording's moving time at a place since `last`, by an even pace. */
  function timeAt(distance: number, { lapDistance, movingTime }: Progress): number {
    if (!last || movingTime - last.time > LONGEST_STRETCH_MS) return UNKNOWN;
    const share = (distance - last.distance) / (lapDistance - last.distance);
    return Math.round(last.time + share * (movingTime - last.time));
  }

  return {
    beginLap(movingTime: number) {
      last = { distance: 0, time: movingTime };
      memory.set({ nextSplit: 1, timeAtSplit: movingTime });
    },
    /** The split that has just been completed, if any. */
    advance(progress: Progress) {
      const { lapDistance, movingTime, unit, fraction } = progress;
      const length = fraction * metersPerUnit(unit);
      if (length !== (lastLength ?? length)) countAnew(length, lapDistance);
      lastLength = length;

      const { nextSplit, timeAtSplit } = memory.get();
      const passedAt = timeAt(nextSplit * length, progress);
      if (lapDistance !== last?.distance) last = { distance: lapDistance, time: movingTime };
      const expected = Math.ceil(lapDistance / length);
      // After a gap, the splits that were missed are old news.
      const isOldNews = passedAt === UNKNOWN && lapDistance > (nextSplit + 0.5) * length;
      if (isOldNews || expected > nextSplit + 1) return void memory.set({ nextSplit: expected, timeAtSplit: UNKNOWN });
      if (lapDistance < nextSplit * length) return undefined;

      memory.set({ nextSplit: nextSplit + 1, timeAtSplit: passedAt });
      const excludeTime = timeAtSplit === UNKNOWN || passedAt === UNKNOWN;
      return { count: nextSplit * fraction, time: passedAt - timeAtSplit, excludeTime };
    },
  };
}
