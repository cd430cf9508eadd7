import type { UnitOfMeasurementV2 } from '@/api/enums';
import { metersPerUnit } from '@/text/units';

import type { CueMemory } from './memory';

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
  let beganMidway = false;

  /** The runner may choose another length during a run. */
  function countAnew(length: number, lapDistance: number) {
    const lastSplitAt = (memory.get().nextSplit - 1) * (lastLength ?? length);
    const passed = Math.floor(lapDistance / length);
    memory.set({ nextSplit: passed + 1 });
    beganMidway ||= passed * length !== lastSplitAt;
  }

  return {
    beginLap(movingTime: number) {
      beganMidway = false;
      memory.set({ nextSplit: 1, timeAtSplit: movingTime });
    },
    /** The split that has just been completed, if any. */
    advance({ lapDistance, movingTime, unit, fraction }: Progress) {
      const length = fraction * metersPerUnit(unit);
      if (length !== (lastLength ?? length)) countAnew(length, lapDistance);
      lastLength = length;

      const { nextSplit, timeAtSplit } = memory.get();
      const expected = Math.ceil(lapDistance / length);
      // After a gap, the splits that were missed are old news.
      if (expected > nextSplit + 1) return void memory.set({ nextSplit: expected });
      if (lapDistance < nextSplit * length) return undefined;

      const split = { count: nextSplit * fraction, time: movingTime - timeAtSplit, excludeTime: beganMidway };
      beganMidway = false;
      memory.set({ nextSplit: nextSplit + 1, timeAtSplit: movingTime });
      return split;
    },
  };
}
