import type { LongRunDifficulty, RunType } from '../../src/api/enums.ts';
import type { GetRunWorkoutRecommendationsInput } from '../../src/api/generated/types.ts';
import { isPossibleTime } from '../../src/text/constants/raceTimes.ts';
import { asFiveK, ASSUMED_FIVE_K, canHold, runDuration, type RunRecipe, withWalks } from '../plan/index.ts';
import { Refusal } from '../refusal.ts';
import type { Workout } from '../workout/workouts.ts';

type Focus = NonNullable<Workout['oneOff']>['focus'];

/** A way to fill a run of a given length. */
interface Variant {
  focus: Focus;
  /** Share of the run at a strong, steady effort. */
  tempo?: number;
  /** Length of fast repeats and the share of the run that they take. */
  metres?: number;
  fast?: number;
  sets?: number;
  /** Share at the end that is a little quicker. */
  steady?: number;
  strides?: number;
  walkBreaks?: number;
  difficulty?: LongRunDifficulty;
}

/** Whatever varies them, these stay easy: nothing in them leaves a runner out of breath. */
const EASY: Variant[] = [
  { focus: 'ENDURANCE' },
  { focus: 'BALANCED', steady: 0.1 },
  { focus: 'SPEED', strides: 4 },
  { focus: 'ENDURANCE', walkBreaks: 1 },
  { focus: 'BALANCED', steady: 0.2 },
  { focus: 'SPEED', strides: 6 },
  { focus: 'ENDURANCE', walkBreaks: 2 },
  { focus: 'BALANCED', steady: 0.3 },
  { focus: 'SPEED', strides: 8 },
  { focus: 'ENDURANCE', walkBreaks: 3 },
];
const LONG: Variant[] = [
  { difficulty: 'EASY', focus: 'ENDURANCE' },
  { difficulty: 'MEDIUM', focus: 'BALANCED', steady: 0.3 },
  { difficulty: 'HARD', focus: 'SPEED', metres: 800, fast: 0.2 },
  { difficulty: 'EASY', focus: 'ENDURANCE', walkBreaks: 3 },
  { difficulty: 'MEDIUM', focus: 'BALANCED', tempo: 0.15 },
  { difficulty: 'HARD', focus: 'BALANCED', tempo: 0.3 },
  { difficulty: 'EASY', focus: 'SPEED', strides: 4 },
  { difficulty: 'MEDIUM', focus: 'SPEED', metres: 400, fast: 0.1 },
  { difficulty: 'HARD', focus: 'ENDURANCE', steady: 0.6 },
  { difficulty: 'EASY', focus: 'BALANCED', steady: 0.1 },
  { difficulty: 'MEDIUM', focus: 'ENDURANCE', steady: 0.4 },
  { difficulty: 'HARD', focus: 'BALANCED', tempo: 0.4 },
];
const FAST: Variant[] = [
  { focus: 'SPEED', metres: 400, fast: 0.4 },
  { focus: 'BALANCED', metres: 800, fast: 0.45 },
  { focus: 'ENDURANCE', metres: 1000, fast: 0.5 },
  { focus: 'SPEED', metres: 200, fast: 0.3 },
  { focus: 'BALANCED', metres: 400, fast: 0.5, sets: 2 },
  { focus: 'ENDURANCE', metres: 1000, fast: 0.6 },
  { focus: 'SPEED', metres: 200, fast: 0.4, sets: 2 },
  { focus: 'BALANCED', metres: 800, fast: 0.6 },
  { focus: 'ENDURANCE', metres: 800, fast: 0.5, sets: 2 },
  { focus: 'SPEED', metres: 400, fast: 0.3 },
];
/** Half as far, since they go uphill. */
const HILLS = FAST.map((variant) => ({ ...variant, metres: variant.metres! / 2, fast: variant.fast! / 2 }));
const MOST_REPEATS = 20;
const TEMPO: Variant[] = [0.42, 0.48, 0.6, 0.3, 0.36, 0.54, 0.24, 0.66, 0.18, 0.72].map((tempo) => ({
  focus: tempo < 0.4 ? 'SPEED' : tempo < 0.55 ? 'BALANCED' : 'ENDURANCE',
  tempo,
}));

/** A new type of run gets its own row below, or stands here: then nobody can ask for one. */
type Kind = Exclude<RunType, 'BRICK_RUN' | 'FREE_RUN' | 'REST' | 'TAPER_INTERVALS' | 'TIME_TRIAL' | 'WALK_RUN'>;

/** `min` and `max` are kilometres. */
const KINDS: Record<Kind, { min: number; max: number; variants: Variant[] }> = {
  EASY_RUN: { min: 1, max: 25, variants: EASY },
  LONG_RUN: { min: 8, max: 40, variants: LONG },
  INTERVALS: { min: 3, max: 15, variants: FAST },
  HILLS: { min: 3, max: 15, variants: HILLS },
  TEMPO: { min: 3, max: 20, variants: TEMPO },
  RACE: { min: 1, max: 50, variants: [{ focus: 'BALANCED' }] },
};

function kindOf(run: string): Kind {
  if (!Object.hasOwn(KINDS, run)) throw new Refusal(`No one-off run is of the type "${run}"`);
  return run as Kind;
}

export const boundsOf = (run: RunType): { min: number; max: number } => KINDS[kindOf(run)];

/** A run that is too short for its variant stays plain, or gets less of it. */
function recipeOf(kind: Kind, km: number, variant: Variant, fiveK: number): RunRecipe {
  const { tempo, steady, strides, walkBreaks, metres, fast = 0, sets = 1 } = variant;
  const recipe: RunRecipe = { type: 'RUN', run: kind, km };
  const part = (share: number) => Math.max(0.5, Math.floor(km * share * 2) / 2);
  if (tempo) return { ...recipe, tempoKm: part(tempo) };
  if (steady) return km >= 2 ? { ...recipe, steadyKm: part(steady) } : recipe;
  if (strides) return km >= strides / 2 ? { ...recipe, strides } : recipe;
  if (walkBreaks) return km >= walkBreaks + 1 ? { ...recipe, walkBreaks } : recipe;
  if (!metres) return withWalks(recipe, fiveK);
  const longest = canHold(fiveK, 'INTERVALS') ? metres : Math.min(metres, 200);
  const fitting = [metres, 400, 200, 100].find((length) => length <= longest && 2 * sets * length <= km * 600) ?? 100;
  const repeats = Math.max(2, Math.floor(Math.min(MOST_REPEATS, (km * 1000 * fast) / fitting) / sets));
  return { ...recipe, repeats: { sets, repeats, metres: fitting } };
}

/** The length at which the run takes the wanted time. */
function kmForSeconds(kind: Kind, variant: Variant, seconds: number, fiveK: number): number {
  const takes = (km: number) => {
    const [fast, slow] = runDuration(withWalks(recipeOf(kind, km, variant, fiveK), fiveK), fiveK);
    return (fast + slow) / 2;
  };
  let km = 1;
  for (const step of [0.5, 0.1]) while (km < 60 && takes(km + step) <= seconds) km += step;
  // Walks make some lengths a few minutes longer than the one before.
  return takes(km + 0.1) - seconds < seconds - takes(km) ? km + 0.1 : km;
}

const START = 'suggested-instant';

function benchmarkOf({ benchmarkTime: seconds, benchmarkDistance }: GetRunWorkoutRecommendationsInput): number {
  const km = benchmarkDistance || 5;
  if (!seconds) return ASSUMED_FIVE_K;
  if (!isPossibleTime(km, seconds)) throw new Refusal(`The race time ${seconds} s is not possible`);
  return asFiveK(seconds, km);
}

/** The best first. A suggestion can be made again from its id alone, so none has to be stored. */
export function suggest(input: GetRunWorkoutRecommendationsInput): string[] {
  const { goalType, goalValue } = input;
  const kind = kindOf(input.runType);
  const fiveK = Math.round(benchmarkOf(input));
  const wanted = kind === 'LONG_RUN' && input.longRunDifficulty;
  return KINDS[kind].variants.flatMap((variant, i) => {
    if (wanted && variant.difficulty !== wanted) return [];
    const km = goalType === 'DISTANCE' ? goalValue : kmForSeconds(kind, variant, goalValue, fiveK);
    return [START, kind.replaceAll('_', '-'), Number(km.toFixed(2)), i, fiveK].join('_');
  });
}

export function suggestedWorkout(id: string, runner: string): Workout {
  const [start, run = '', km, index, fiveKSeconds] = id.split('_');
  const kind = kindOf(run.replaceAll('-', '_'));
  const variant = start === START ? KINDS[kind].variants[Number(index)] : undefined;
  const isRunnable = Number(km) > 0 && Number(km) <= 1000 && isPossibleTime(5, Number(fiveKSeconds));
  if (!variant || !isRunnable) throw new Refusal(`No recommendation "${id}"`);
  return {
    id,
    runner,
    recipe: recipeOf(kind, Number(km), variant, Number(fiveKSeconds)),
    date: null,
    week: 0,
    firstWeek: 0,
    firstWeekday: 0,
    completed: false,
    skipped: false,
    oneOff: { fiveKSeconds: Number(fiveKSeconds), focus: variant.focus },
  };
}
