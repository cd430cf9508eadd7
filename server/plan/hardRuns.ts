import { leastEasyKm } from './estimates.ts';
import { clamp, downToHalf } from './numbers.ts';
import type { Repeats, RunRecipe, Terrain } from './types.ts';

const REPEAT_METRES = [1200, 1000, 800, 600, 400, 200];
const HILL_METRES = 200;
const FEWEST_REPEATS = 4;
const MOST_REPEATS = 12;
/** Warm-up and cool-down share the rest. */
const HARD_SHARE_OF_RUN = 0.6;
const LEAST_HARD_KM = { repeats: (FEWEST_REPEATS * 200) / 1000, tempo: 1.5 };
/** The hard part in the first week and at the peak: as a share of the week, and what small weeks get all the same. */
const INTERVALS = { share: [0.06, 0.09], leastKm: [1.6, 3], mostKm: 8 };
const TEMPO = { share: [0.08, 0.12], leastKm: [2, 4], mostKm: 12 };
/** Uphill, less distance is the same work. */
const HILL_SHARE = 0.75;
/** On hilly ground every second interval session goes uphill, and so on. */
const HILLS_EVERY: Record<Exclude<Terrain, 'FLAT'>, number> = { ROLLING: 4, MODERATE: 3, HILLY: 2 };

/** The week around a hard run. */
interface Week {
  km: number;
  progress: number;
}

/** Repeats get longer with each third of the plan. */
function repeatMetresFor(raceKm: number, progress: number): number {
  const lengths = raceKm <= 8 ? [400, 600, 800] : raceKm <= 15 ? [600, 800, 1000] : [800, 1000, 1200];
  return lengths[Math.min(2, Math.floor(progress * 3))]!;
}

/** How much of a run can be fast after a warm-up. */
const roomIn = (runKm: number, fiveKSeconds: number) =>
  Math.min(runKm * HARD_SHARE_OF_RUN, runKm - leastEasyKm(fiveKSeconds));

export const canBeHard = (runKm: number, fiveKSeconds: number, work: keyof typeof LEAST_HARD_KM = 'repeats') =>
  roomIn(runKm, fiveKSeconds) >= LEAST_HARD_KM[work];

function hardKmOf({ share, leastKm, mostKm }: typeof TEMPO, week: Week, roomKm: number): number {
  const now = ([first, peak]: number[]) => first! + (peak! - first!) * week.progress;
  return Math.min(roomKm, clamp(week.km * now(share), now(leastKm), mostKm));
}

/** As long as the plan wants them, or shorter where four would be too much. */
function fitRepeats(metres: number, hardKm: number): Repeats {
  const room = Math.round(hardKm * 1000);
  const length = REPEAT_METRES.find((option) => option <= metres && option * FEWEST_REPEATS <= room) ?? 200;
  return { sets: 1, repeats: clamp(Math.floor(room / length), FEWEST_REPEATS, MOST_REPEATS), metres: length };
}

const inTwoSets = (work: Repeats): Repeats =>
  work.repeats % 2 === 0 && work.repeats >= 6 && work.metres > 200
    ? { ...work, sets: 2, repeats: work.repeats / 2 }
    : work;

/** A few short repeats that keep the legs quick and cost nothing. */
export function taperIntervals(km: number, fiveKSeconds: number): RunRecipe {
  const { metres } = fitRepeats(400, roomIn(km, fiveKSeconds));
  return { type: 'RUN', run: 'TAPER_INTERVALS', km, repeats: { sets: 1, repeats: FEWEST_REPEATS, metres } };
}

/** Deals out the hard sessions of a plan: intervals and tempo in turn, with hills where the race has them. */
export function createHardRuns(raceKm: number, terrain: Terrain, fiveKSeconds: number) {
  let turn = 0;
  let intervalSessions = 0;

  function intervals(km: number, week: Week): RunRecipe {
    const session = intervalSessions++;
    const hardKm = hardKmOf(INTERVALS, week, roomIn(km, fiveKSeconds));
    // From the first session on, so that short plans have their hills too.
    if (terrain !== 'FLAT' && session % HILLS_EVERY[terrain] === 0) {
      return { type: 'RUN', run: 'HILLS', km, repeats: fitRepeats(HILL_METRES, hardKm * HILL_SHARE) };
    }
    const repeats = fitRepeats(repeatMetresFor(raceKm, week.progress), hardKm);
    return { type: 'RUN', run: 'INTERVALS', km, repeats: session % 3 === 2 ? inTwoSets(repeats) : repeats };
  }

  return (km: number, week: Week): RunRecipe => {
    const tempoKm = downToHalf(hardKmOf(TEMPO, week, roomIn(km, fiveKSeconds)));
    const isTempo = turn++ % 2 === 1 && tempoKm >= LEAST_HARD_KM.tempo;
    return isTempo ? { type: 'RUN', run: 'TEMPO', km, tempoKm } : intervals(km, week);
  };
}
