import type { Repeats, RunRecipe, Terrain } from './types.ts';

const REPEAT_METRES = [1000, 800, 400, 200];
const FEWEST_REPEATS = 4;
const MOST_REPEATS = 12;
/** Warm-up and cool-down share the rest. */
const HARD_SHARE_OF_RUN = 0.6;
/** On hilly ground every second interval session goes uphill, and so on. */
const HILLS_EVERY: Record<Terrain, number> = { FLAT: Infinity, ROLLING: 4, MODERATE: 3, HILLY: 2 };

const repeatMetresFor = (raceKm: number) => (raceKm <= 8 ? 400 : raceKm <= 15 ? 800 : 1000);

/** As long as the plan wants them, or shorter where four would not fit into the run. */
function fitRepeats(metres: number, wantedKm: number, runKm: number): Repeats {
  const roomMetres = runKm * 1000 * HARD_SHARE_OF_RUN;
  const length = REPEAT_METRES.find((option) => option <= metres && option * FEWEST_REPEATS <= roomMetres) ?? 200;
  const most = Math.min(MOST_REPEATS, Math.max(FEWEST_REPEATS, Math.floor(roomMetres / length)));
  const repeats = Math.min(most, Math.max(FEWEST_REPEATS, Math.round((wantedKm * 1000) / length)));
  return { sets: 1, repeats, metres: length };
}

function inTwoSets({ repeats, metres }: Repeats): Repeats {
  return { sets: 2, repeats: Math.max(2, Math.floor(repeats / 2)), metres };
}

/** Deals out the hard sessions of a plan: intervals and tempo in turn, with hills where the race has them. */
export function createHardRuns(raceKm: number, terrain: Terrain) {
  let turn = 0;
  let intervalSessions = 0;

  function intervals(km: number, weekKm: number): RunRecipe {
    intervalSessions++;
    const repeats = fitRepeats(repeatMetresFor(raceKm), weekKm * 0.08, km);
    if (intervalSessions % HILLS_EVERY[terrain] === 0) {
      const uphill = fitRepeats(400, weekKm * 0.08, km);
      return { type: 'RUN', run: 'HILLS', km, repeats: uphill };
    }
    return { type: 'RUN', run: 'INTERVALS', km, repeats: intervalSessions % 3 === 0 ? inTwoSets(repeats) : repeats };
  }

  return {
    next(km: number, weekKm: number): RunRecipe {
      if (turn++ % 2 === 0) return intervals(km, weekKm);
      const tempoKm = Math.min(km * HARD_SHARE_OF_RUN, Math.max(2, weekKm * 0.1));
      return { type: 'RUN', run: 'TEMPO', km, tempoKm: Math.floor(tempoKm * 2) / 2 || 0.5 };
    },
    taper(km: number): RunRecipe {
      const { metres } = fitRepeats(repeatMetresFor(raceKm), 0, km);
      return { type: 'RUN', run: 'TAPER_INTERVALS', km, repeats: { sets: 1, repeats: FEWEST_REPEATS, metres } };
    },
  };
}
