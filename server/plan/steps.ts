import { partsOf, REST_SECONDS, SET_REST_SECONDS, STRIDE_METRES, WALK_BREAK_SECONDS, warmUpKm } from './estimates.ts';
import { toHalf } from './numbers.ts';
import { canHold, type Effort, PACE_BAND_MPS, paceSecondsPerKm, SLOWEST_RUN_MPS, walkMps } from './paces.ts';
import type { RunRecipe } from './types.ts';
import { WALKING_ENDS } from './walkRuns.ts';

export interface StepSettings {
  unit: 'KILOMETERS' | 'MILES';
  /** Pace, or words of effort: with the number of the scale from 1 to 10 for those who chose that. */
  speedTarget: 'PACE' | 'RPE' | 'WORDS';
  openWarmup: boolean;
  /** Hard steps end by a press of the lap button, for those who run them on a track. */
  trackIntervals: boolean;
  paceTargetsEasyRun: boolean;
  surface: 'OUTDOOR' | 'TREADMILL';
  /** Current time over 5 km, from which all paces follow. */
  fiveKSeconds: number;
}

interface PaceInfo {
  text: string;
  mps: number;
}

export interface Step {
  id: string;
  type: 'WorkoutStep' | 'WorkoutRepeatStep';
  stepOrder: number;
  repeatValue: number | null;
  intensity: 'ACTIVE' | 'REST' | 'RECOVERY' | 'WARMUP' | 'COOLDOWN' | null;
  description: string;
  durationType: 'DISTANCE' | 'TIME' | 'OPEN' | null;
  durationValue: number | null;
  durationValueType: 'KILOMETER' | 'MILE' | null;
  targetType: 'PACE' | 'OPEN' | null;
  speedDesc: 'FAST' | 'RUN' | 'WALK' | null;
  paces: { slow: PaceInfo; fast: PaceInfo; average: PaceInfo; mwPace: string | null } | null;
  treadSpeedDis: string | null;
  treadIncline: boolean | null;
  treadSpeedMPS: number | null;
  primaryText: string;
  joinString: string;
  secondaryText: string;
  additionalText: string;
  steps: Step[];
}

type Draft = Omit<Step, 'id' | 'stepOrder' | 'steps'> & { steps?: Draft[] };

export const KM_PER_MILE = 1.609344;

const EFFORT_WORDS: Record<Effort, string> = {
  EASY: 'a conversational pace',
  STEADY: 'a steady effort',
  MARATHON: 'marathon effort',
  STRIDES: 'a quick, relaxed effort',
  TEMPO: 'a strong, steady effort',
  INTERVALS: 'a hard effort',
  HILLS: 'a hard effort uphill',
  RACE: 'race effort',
};

const RPE: Record<Effort, number> = {
  EASY: 4,
  STEADY: 5,
  MARATHON: 6,
  STRIDES: 8,
  TEMPO: 7,
  INTERVALS: 8,
  HILLS: 8,
  RACE: 9,
};
/** Nobody can hold a 9 for hours: the longer a race, the easier, up to those that are run like any long run. */
const RPE_OF_LONG_RACES: [fromKm: number, rpe: number][] = [
  [43, RPE.EASY],
  [42, RPE.MARATHON],
  [20, RPE.TEMPO],
];

const twoDigits = (value: number) => String(value).padStart(2, '0');

export function clockText(seconds: number): string {
  const whole = Math.round(seconds);
  const [hours, minutes, rest] = [Math.floor(whole / 3600), Math.floor(whole / 60) % 60, whole % 60];
  return hours > 0 ? `${hours}:${twoDigits(minutes)}:${twoDigits(rest)}` : `${minutes}:${twoDigits(rest)}`;
}

export function durationText(seconds: number): string {
  if (seconds < 120) return `${seconds}s`;
  const rest = seconds % 60;
  return `${Math.floor(seconds / 60)}min${rest > 0 ? ` ${rest}s` : ''}`;
}

const decimals = (value: number, places: number) => String(Number(value.toFixed(places)));

const isRace = ({ run }: RunRecipe) => run === 'RACE' || run === 'TIME_TRIAL';

/** The speed of a race's running: its time holds the walks. */
function raceMps({ km, walkRun, walkBreaks = 0 }: RunRecipe, fiveKSeconds: number): number {
  const seconds = km * paceSecondsPerKm(fiveKSeconds, 'RACE', km);
  const share = walkRun && walkRun.walkSeconds / (walkRun.runSeconds + walkRun.walkSeconds);
  const walked = share ? share * seconds : walkBreaks * WALK_BREAK_SECONDS;
  return (km * 1000 - walked * walkMps(fiveKSeconds)) / (seconds - walked);
}

/** Plans are built in half kilometres. One for miles has half miles instead. */
export function inPlanUnit(recipe: RunRecipe, unit: StepSettings['unit']): RunRecipe {
  if (unit !== 'MILES' || isRace(recipe)) return recipe;
  return { ...recipe, km: Math.max(1, toHalf(recipe.km / KM_PER_MILE)) * KM_PER_MILE };
}

/** A run's length in the runner's unit; a race's own to two decimals. */
export function runLength(recipe: RunRecipe, unit: StepSettings['unit']): number {
  const length = unit === 'MILES' ? recipe.km / KM_PER_MILE : recipe.km;
  return Number(length.toFixed(isRace(recipe) ? 2 : 1));
}

export const lengthText = (length: number, unit: StepSettings['unit']) =>
  `${decimals(length, 1)}${unit === 'MILES' ? 'mi' : 'km'}`;

/** Writes a run's steps and texts in the runner's own unit, targets and settings. */
export function stepsOf(recipe: RunRecipe, settings: StepSettings, idPrefix: string): Step[] {
  const writer = createWriter(recipe.byFeel ? { ...settings, paceTargetsEasyRun: false } : settings, recipe);
  let order = 0;
  const finish = (draft: Draft): Step => {
    const stepOrder = order++;
    return { ...draft, id: `${idPrefix}_${stepOrder}`, stepOrder, steps: (draft.steps ?? []).map(finish) };
  };
  return draftSteps(recipe, settings, writer).map(finish);
}

/** A part of a run in the runner's unit: half kilometres or half miles. */
export const partLength = (km: number, unit: StepSettings['unit']) =>
  Math.max(0.5, toHalf(unit === 'MILES' ? km / KM_PER_MILE : km));

/** The run at the lengths that the runner reads, which rounding to miles has changed. */
export function asWritten(recipe: RunRecipe, unit: StepSettings['unit']): RunRecipe {
  if (unit !== 'MILES') return recipe;
  const part = (km: number | undefined) => km && partLength(km, unit) * KM_PER_MILE;
  const { tempoKm, steadyKm, marathonKm } = recipe;
  return {
    ...recipe,
    km: runLength(recipe, unit) * KM_PER_MILE,
    tempoKm: part(tempoKm),
    steadyKm: part(steadyKm),
    marathonKm: part(marathonKm),
  };
}

const toTenth = (length: number) => Math.round(length * 10) / 10;

function draftSteps(
  recipe: RunRecipe,
  { unit, surface, fiveKSeconds, openWarmup }: StepSettings,
  write: ReturnType<typeof createWriter>,
): Draft[] {
  const length = runLength(recipe, unit);
  const ofMetres = (metres: number) => metres / 1000 / (unit === 'MILES' ? KM_PER_MILE : 1);
  const usual: Effort = isRace(recipe) && !recipe.byFeel ? 'RACE' : 'EASY';
  const plain = (part: number) => write.distance(toTenth(part), usual);
  const walkBreak = () => write.timed(WALK_BREAK_SECONDS, 'REST', 'WALK');
  /** Between easy running and anything quicker, for whoever needs walks. */
  const pause = recipe.stretchKm ? [walkBreak()] : [];
  /** With walks between its parts, where the runner can't keep the effort up for so long. */
  const held = (whole: number, effort: Effort, writePart = write.distance): Draft[] => {
    const parts = partsOf(unit === 'MILES' ? whole * KM_PER_MILE : whole, effort, fiveKSeconds, recipe.stretchKm);
    if (parts < 2) return [writePart(toTenth(whole), effort)];
    // Rounded down, so that many parts leave enough for the last one.
    const part = Math.floor((10 * whole) / parts + 1e-9) / 10;
    const pair = [writePart(part, effort), walkBreak()];
    const before = parts > 2 ? [write.repeat(parts - 1, pair)] : pair;
    return [...before, writePart(toTenth(whole - (parts - 1) * part), effort)];
  };
  const around = (hardLength: number, ...hard: Draft[]): Draft[] => {
    const left = toTenth(length - hardLength);
    // The easy miles of a long run are its purpose, not its warm-up.
    if (recipe.run === 'LONG_RUN') return [plain(left / 2), ...hard, plain(left - toTenth(left / 2))];
    const kmPerUnit = unit === 'MILES' ? KM_PER_MILE : 1;
    // Rounded up: a warm-up may be a little longer, but not shorter.
    const before = Math.ceil((10 * warmUpKm(left * kmPerUnit, fiveKSeconds)) / kmPerUnit - 1e-9) / 10;
    const after = toTenth(left - before);
    if (!recipe.stretchKm) return [write.warmUp(before), ...hard, write.coolDown(after)];
    // An open one is as long as its runner likes.
    const warmUp = openWarmup ? [write.warmUp(before)] : held(before, 'EASY', write.warmUp);
    // Repeats end with a rest.
    return [...warmUp, ...pause, ...hard, ...(recipe.tempoKm ? pause : []), ...held(after, 'EASY', write.coolDown)];
  };

  if (recipe.walkRun) {
    const { repeats, runSeconds, walkSeconds } = recipe.walkRun;
    const run = write.timed(runSeconds, 'ACTIVE', 'RUN', usual);
    const pair = [run, write.timed(walkSeconds, 'REST', 'WALK')];
    const pairs = repeats > 2 ? [write.repeat(repeats - 1, pair)] : repeats === 2 ? pair : [];
    if (isRace(recipe)) return [...pairs, run];
    const walk = WALKING_ENDS / 2;
    return [write.timed(walk, 'WARMUP', 'WALK'), ...pairs, run, write.timed(walk, 'COOLDOWN', 'WALK')];
  }
  if (recipe.tempoKm) {
    const tempo = partLength(recipe.tempoKm, unit);
    return around(tempo, ...held(tempo, 'TEMPO'));
  }
  if (recipe.repeats) {
    const { sets, repeats, metres } = recipe.repeats;
    const effort = recipe.run === 'HILLS' ? 'HILLS' : 'INTERVALS';
    // Only the runner knows when they stand at the foot of the hill.
    const isOnHill = effort === 'HILLS' && surface === 'OUTDOOR';
    const recovery = isOnHill ? write.open('Easy jog back down') : write.timed(REST_SECONDS, 'REST', null);
    const set = write.repeat(repeats, [write.metres(metres, effort), recovery]);
    const work = sets > 1 ? write.repeat(sets, [set, write.timed(SET_REST_SECONDS, 'REST', null)]) : set;
    const approach = isOnHill ? [write.open('Run to the base of hill')] : [];
    return around(ofMetres(sets * repeats * metres), ...approach, work);
  }
  if (recipe.strides) {
    const strides = write.repeat(recipe.strides, [write.metres(STRIDE_METRES, 'STRIDES'), walkBreak()]);
    return [...held(length - ofMetres(recipe.strides * STRIDE_METRES), 'EASY'), strides];
  }
  if (recipe.steadyKm) {
    const steady = partLength(recipe.steadyKm, unit);
    return [...held(length - steady, 'EASY'), ...pause, ...held(steady, 'STEADY')];
  }
  if (recipe.marathonKm) {
    const atPace = partLength(recipe.marathonKm, unit);
    return [...held(length - atPace, 'EASY'), ...pause, ...held(atPace, 'MARATHON')];
  }
  if (recipe.walkBreaks) {
    // Without a stretch that the runner can hold, in even parts; rounded down, so that enough is left for the last one.
    const part = recipe.stretchKm
      ? toTenth(ofMetres(1000 * recipe.stretchKm))
      : Math.floor((10 * length) / (recipe.walkBreaks + 1) + 1e-9) / 10;
    const pair = [plain(part), walkBreak()];
    const parts = recipe.walkBreaks > 1 ? [write.repeat(recipe.walkBreaks, pair)] : pair;
    return [...parts, plain(length - recipe.walkBreaks * part)];
  }
  return [isRace(recipe) ? write.distance(length, usual) : plain(length)];
}

function createWriter(settings: StepSettings, recipe: RunRecipe) {
  const isMiles = settings.unit === 'MILES';
  const isTreadmill = settings.surface === 'TREADMILL';
  const valueType = isMiles ? 'MILE' : 'KILOMETER';
  const { fiveKSeconds } = settings;

  const mpsOf = (effort: Effort) =>
    effort === 'RACE' ? raceMps(recipe, fiveKSeconds) : 1000 / paceSecondsPerKm(fiveKSeconds, effort);

  function effortText(effort: Effort): string {
    if (settings.speedTarget !== 'RPE') return EFFORT_WORDS[effort];
    const ofLongRace = effort === 'RACE' && RPE_OF_LONG_RACES.find(([fromKm]) => recipe.km >= fromKm);
    return `${EFFORT_WORDS[effort]} (RPE ${ofLongRace ? ofLongRace[1] : RPE[effort]})`;
  }

  function speedText(mps: number): string {
    if (isTreadmill) return `${decimals(mps * (isMiles ? 3600 / 1609.344 : 3.6), 1)}${isMiles ? 'mph' : 'kph'}`;
    return `${clockText((isMiles ? 1609.344 : 1000) / mps)}${isMiles ? '/mi' : '/km'}`;
  }

  function hasPace(effort: Effort): boolean {
    if (settings.speedTarget !== 'PACE') return false;
    if (isTreadmill) return true;
    if (effort === 'EASY') return settings.paceTargetsEasyRun;
    // Nobody holds an even pace who walks on the way.
    if (effort === 'RACE') return !recipe.walkRun && !recipe.walkBreaks && mpsOf(effort) >= SLOWEST_RUN_MPS;
    // A stride is over before a phone knows its pace.
    return effort !== 'STRIDES' && canHold(fiveKSeconds, effort);
  }

  function pacesOf(mps: number): Step['paces'] {
    const info = (value: number): PaceInfo => ({ text: speedText(value), mps: value });
    return {
      slow: info(mps - PACE_BAND_MPS),
      fast: info(mps + PACE_BAND_MPS),
      average: info(mps),
      mwPace: null,
    };
  }

  const plain = {
    type: 'WorkoutStep',
    repeatValue: null,
    treadSpeedDis: null,
    joinString: '',
    secondaryText: '',
    additionalText: '',
  } as const;

  function paced(amount: string, length: number, effort: Effort): Draft {
    const mps = mpsOf(effort);
    const isPaced = hasPace(effort);
    const isEasy = effort === 'EASY';
    const isOpen = settings.trackIntervals && (effort === 'INTERVALS' || effort === 'TEMPO');
    const target = isPaced ? speedText(mps) : effortText(effort);
    return {
      ...plain,
      intensity: 'ACTIVE',
      description: isPaced ? `${amount} @ ${target}` : `${amount} at ${target}`,
      durationType: isOpen ? 'OPEN' : 'DISTANCE',
      durationValue: length,
      durationValueType: valueType,
      targetType: isPaced ? 'PACE' : 'OPEN',
      speedDesc: isEasy || effort === 'STEADY' || effort === 'MARATHON' ? 'RUN' : 'FAST',
      paces: isPaced ? pacesOf(mps) : null,
      treadIncline: isTreadmill ? effort === 'HILLS' : null,
      treadSpeedMPS: isTreadmill ? mps : null,
      primaryText: amount,
      joinString: 'at',
      // The word brings a link that explains it.
      secondaryText: isPaced && isEasy ? `${target}, conversational` : target,
      additionalText: isEasy ? 'You should be able to hold a conversation' : '',
    };
  }

  function easyEnd(length: number, intensity: 'WARMUP' | 'COOLDOWN', name: string, isOpen: boolean): Draft {
    const amount = `${isOpen ? 'OWU ' : ''}${lengthText(length, settings.unit)}`;
    const runsOn = canHold(fiveKSeconds, 'TEMPO');
    return {
      ...plain,
      intensity,
      description: `${amount} ${name}`,
      durationType: isOpen ? 'OPEN' : 'DISTANCE',
      durationValue: length,
      durationValueType: valueType,
      targetType: 'OPEN',
      speedDesc: 'RUN',
      paces: null,
      treadIncline: isTreadmill ? false : null,
      treadSpeedMPS: isTreadmill ? (runsOn ? mpsOf('EASY') : walkMps(fiveKSeconds)) : null,
      primaryText: amount,
      joinString: 'at',
      secondaryText: runsOn ? effortText('EASY') : 'a brisk walk, with some easy running',
    };
  }

  return {
    distance: (length: number, effort: Effort) => paced(lengthText(length, settings.unit), length, effort),
    metres: (metres: number, effort: Effort) =>
      paced(`${metres}m`, Number((metres / (isMiles ? 1609.344 : 1000)).toFixed(4)), effort),
    warmUp: (length: number) => easyEnd(length, 'WARMUP', 'warm up', settings.openWarmup),
    coolDown: (length: number) => easyEnd(length, 'COOLDOWN', 'cool down', false),
    timed(
      seconds: number,
      intensity: NonNullable<Step['intensity']>,
      speedDesc: 'RUN' | 'WALK' | null,
      effort: Effort = 'EASY',
    ): Draft {
      const amount = durationText(seconds);
      const runs = speedDesc === 'RUN';
      const word = runs ? 'run' : speedDesc === 'WALK' ? 'walk' : 'rest';
      const mps = runs ? Math.max(mpsOf(effort), mpsOf('EASY')) : walkMps(fiveKSeconds);
      return {
        ...plain,
        intensity,
        description: `${amount} ${word}`,
        durationType: 'TIME',
        durationValue: seconds,
        durationValueType: null,
        targetType: 'OPEN',
        speedDesc,
        paces: null,
        treadIncline: isTreadmill ? false : null,
        treadSpeedMPS: isTreadmill ? mps : null,
        primaryText: amount,
        joinString: runs ? 'at' : '',
        secondaryText: runs ? effortText(effort) : word,
      };
    },
    /** Easy running until the runner presses the lap button. */
    open: (description: string): Draft => ({
      ...plain,
      intensity: 'RECOVERY',
      description,
      durationType: 'OPEN',
      durationValue: null,
      durationValueType: null,
      targetType: 'OPEN',
      speedDesc: 'RUN',
      paces: null,
      treadIncline: null,
      treadSpeedMPS: null,
      primaryText: description,
    }),
    repeat(times: number, steps: Draft[]): Draft {
      const texts = steps.map(({ description }) => description);
      return {
        ...plain,
        type: 'WorkoutRepeatStep',
        repeatValue: times,
        intensity: null,
        description: `${times} × (${texts.join(', ')})`,
        durationType: null,
        durationValue: null,
        durationValueType: null,
        targetType: null,
        speedDesc: null,
        paces: null,
        treadIncline: null,
        treadSpeedMPS: null,
        primaryText: '',
        steps,
      };
    },
  };
}
