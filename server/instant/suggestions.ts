import type { RunType } from '../../src/api/enums.ts';
import type { GetRunWorkoutRecommendationsInput } from '../../src/api/generated/types.ts';
import { runDuration, type RunKind, type RunRecipe, scaleRaceTime } from '../plan/index.ts';
import type { Workout } from '../workout/workouts.ts';
import { Refusal } from '../refusal.ts';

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
}

const STEADY: Variant[] = [
  { focus: 'ENDURANCE' },
  { focus: 'BALANCED', tempo: 0.2 },
  { focus: 'SPEED', metres: 200, fast: 0.12 },
  { focus: 'BALANCED', tempo: 0.3 },
  { focus: 'SPEED', metres: 400, fast: 0.15 },
  { focus: 'ENDURANCE', tempo: 0.1 },
  { focus: 'BALANCED', tempo: 0.4 },
  { focus: 'SPEED', metres: 200, fast: 0.2 },
  { focus: 'ENDURANCE', tempo: 0.15 },
  { focus: 'BALANCED', metres: 800, fast: 0.2 },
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
const TEMPO: Variant[] = [0.4, 0.5, 0.6, 0.3, 0.45, 0.55, 0.35, 0.65, 0.25, 0.7].map((tempo) => ({
  focus: tempo < 0.4 ? 'SPEED' : tempo < 0.55 ? 'BALANCED' : 'ENDURANCE',
  tempo,
}));

const KINDS: Partial<Record<RunType, RunKind>> = {
  LONG_RUN: 'LONG_RUN',
  INTERVALS: 'INTERVALS',
  TAPER_INTERVALS: 'TAPER_INTERVALS',
  HILLS: 'HILLS',
  TEMPO: 'TEMPO',
  RACE: 'RACE',
  TIME_TRIAL: 'TIME_TRIAL',
};

const variantsOf = (kind: RunKind): Variant[] => {
  if (kind === 'RACE' || kind === 'TIME_TRIAL') return [{ focus: 'BALANCED' }];
  if (kind === 'TEMPO') return TEMPO;
  return kind === 'EASY_RUN' || kind === 'LONG_RUN' ? STEADY : FAST;
};

function recipeOf(kind: RunKind, km: number, { tempo, metres = 0, fast = 0, sets = 1 }: Variant): RunRecipe {
  const recipe: RunRecipe = { type: 'RUN', run: kind, km };
  if (tempo) return { ...recipe, tempoKm: Math.max(0.5, Math.floor(km * tempo * 2) / 2) };
  if (!metres) return recipe;
  const fitting = [metres, 400, 200, 100].find((length) => length <= metres && 2 * sets * length <= km * 600) ?? 100;
  const repeats = Math.max(2, Math.round((km * 1000 * fast) / fitting / sets));
  return { ...recipe, repeats: { sets, repeats, metres: fitting } };
}

/** The length at which the run takes the wanted time. */
function kmForSeconds(kind: RunKind, variant: Variant, seconds: number, fiveK: number): number {
  const takes = (km: number) => {
    const [fast, slow] = runDuration(recipeOf(kind, km, variant), fiveK);
    return (fast + slow) / 2;
  };
  let km = 1;
  while (km < 60 && takes(km + 0.5) <= seconds) km += 0.5;
  return km;
}

const START = 'suggested-instant';

/** A suggestion can be made again from its id alone, so none has to be stored. */
export function suggest({ runType, goalType, goalValue, ...input }: GetRunWorkoutRecommendationsInput): string[] {
  const kind = KINDS[runType] ?? 'EASY_RUN';
  const fiveK = Math.round(scaleRaceTime(input.benchmarkTime || 1800, input.benchmarkDistance || 5, 5));
  return variantsOf(kind)
    .map((variant, i) => {
      const km = goalType === 'DISTANCE' ? goalValue : kmForSeconds(kind, variant, goalValue, fiveK);
      return [START, kind.replaceAll('_', '-'), Number(km.toFixed(2)), i, fiveK].join('_');
    })
    .slice(0, input.recommendations ?? 10);
}

export function suggestedWorkout(id: string, runner: string): Workout {
  const [start, run = '', km, index, fiveKSeconds] = id.split('_');
  const kind = run.replaceAll('-', '_') as RunKind;
  const variant = start === START ? variantsOf(kind)[Number(index)] : undefined;
  if (!variant) throw new Refusal(`No recommendation "${id}"`);
  return {
    id,
    runner,
    recipe: recipeOf(kind, Number(km), variant),
    date: null,
    week: 0,
    firstWeek: 0,
    firstWeekday: 0,
    completed: false,
    skipped: false,
    oneOff: { fiveKSeconds: Number(fiveKSeconds), focus: variant.focus },
  };
}
