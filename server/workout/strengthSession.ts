import type { EquipmentType } from '../../src/api/enums.ts';
import type { StrengthAnswers, StrengthRecipe } from '../plan/index.ts';
import { type Exercise, EXERCISES, isGentle, type Pattern } from './exercises.ts';

/** Without answers it is a session for anybody: basic, and without equipment. */
export type Person = Pick<StrengthAnswers, 'ability' | 'goal' | 'equipment'>;

export interface Wanted extends Omit<StrengthRecipe, 'type' | 'turn'> {
  /** Since the runner began with strength; counts from 1. */
  week: number;
}

export interface Part {
  sets: number;
  exercises: { exercise: Exercise; amount: number }[];
  /** Seconds after each set. */
  rest: number;
}

type Template = Record<StrengthRecipe['focus'], Pattern[]>;

const WARM_UP: Pattern[] = ['PULSE', 'LOOSEN', 'LOOSEN', 'FEET'];

/** The most useful first: a short session ends earlier. */
const SESSIONS: Record<StrengthAnswers['goal'], Template> = {
  RUNNING_FOCUS: {
    FULL_BODY: ['JUMP', 'SQUAT', 'PULL', 'HINGE', 'TRUNK', 'CALF', 'PUSH', 'BRIDGE', 'LUNGE', 'HIP', 'TRUNK', 'CALF'],
    LEGS_AND_CORE: ['JUMP', 'SQUAT', 'TRUNK', 'HINGE', 'CALF', 'LUNGE', 'HIP', 'BRIDGE', 'TRUNK', 'CALF', 'HIP'],
    UPPER_AND_CORE: ['TRUNK', 'PULL', 'BRIDGE', 'PUSH', 'TRUNK', 'HIP', 'TRUNK', 'PULL', 'HIP', 'PUSH', 'TRUNK'],
  },
  ALL_ROUND_STRENGTH: {
    FULL_BODY: ['POWER', 'SQUAT', 'PUSH', 'HINGE', 'PULL', 'LUNGE', 'TRUNK', 'BRIDGE', 'PUSH', 'CALF', 'PULL', 'TRUNK'],
    LEGS_AND_CORE: ['SQUAT', 'TRUNK', 'HINGE', 'CALF', 'LUNGE', 'TRUNK', 'BRIDGE', 'HIP', 'LUNGE', 'CALF'],
    UPPER_AND_CORE: ['PUSH', 'PULL', 'TRUNK', 'BRIDGE', 'PUSH', 'PULL', 'TRUNK', 'HIP', 'PULL', 'PUSH', 'TRUNK'],
  },
};
const LIGHT: Template = {
  FULL_BODY: ['SQUAT', 'PULL', 'BRIDGE', 'TRUNK'],
  LEGS_AND_CORE: ['SQUAT', 'TRUNK', 'BRIDGE', 'HIP'],
  UPPER_AND_CORE: ['PULL', 'TRUNK', 'PUSH', 'BRIDGE'],
};
const CAREFUL: Template = {
  FULL_BODY: ['SQUAT', 'HIP', 'BRIDGE', 'PULL', 'CALF', 'HIP', 'PUSH'],
  LEGS_AND_CORE: ['SQUAT', 'HIP', 'BRIDGE', 'HIP', 'CALF'],
  UPPER_AND_CORE: ['BRIDGE', 'PULL', 'HIP', 'PUSH', 'HIP'],
};

const LEVELS = { BEGINNER: 1, INTERMEDIATE: 2, ADVANCED: 3 } as const;
/** So many weeks a movement stays, by level, so that one can get stronger in it. Half of them change at a time. */
const WEEKS_KEPT = { 1: 8, 2: 6, 3: 4 } as const;
/** A beginner learns one movement of each kind at a time, but for these. */
const LEARNT_AT_ONCE: Partial<Record<Pattern, number>> = { LOOSEN: 2, TRUNK: 2 };
const FIRST_MONTH = 4;
/** These come once squats and bridges are safe. */
const LEARNT_LATER: readonly Pattern[] = ['LUNGE', 'HINGE'];
const LIGHT_EXERCISES = 4;

const SECONDS = { repetition: 3, change: 10, part: 30 };
const REST = { short: 60, usual: 90, heavy: 120 };

/** What a session holds, for this runner and in this week. Same answers, same session. */
export function strengthSession(wanted: Wanted, person: Person): Part[] {
  const { focus, minutes, week, careful } = wanted;
  const phase = wanted.easy ? 'TAPER' : careful && wanted.phase === 'STRENGTH' ? 'ENDURANCE' : wanted.phase;
  const isLight = phase === 'TAPER';
  const level = isLight || careful ? 1 : LEVELS[person.ability];
  const sessions = careful ? CAREFUL : isLight ? LIGHT : SESSIONS[person.goal];
  const choose = createChoice(sessions, poolsFor(person, level, careful), { phase, level, week, careful });

  const warmUp: Part = { sets: 1, exercises: choose(WARM_UP), rest: 0 };
  const all = choose(sessions[focus]);
  const groups = grouped(
    isLight ? all.slice(0, LIGHT_EXERCISES) : all,
    minutes < 60 || isLight ? REST.short : REST.usual,
  );

  const sets = isLight || (level === 1 && week <= 2) ? 2 : 3;
  const mayDoMore = !isLight && !careful && (level > 1 || week > 2 * FIRST_MONTH);
  const withSets = (count: number) => [warmUp, ...groups.map((group) => ({ ...group, sets: count }))];
  const more = withSets(sets + 1);
  return mayDoMore && secondsOf(more) <= minutes * 60 ? more : shortened(withSets(sets), minutes);
}

interface Time extends Pick<Wanted, 'phase' | 'week' | 'careful'> {
  level: 1 | 2 | 3;
}

/**
 * Finds an exercise for each pattern that the runner is ready for. A pattern's exercises come in their order: after some
 * weeks the second takes the place of the first, and the next one is new.
 */
function createChoice(sessions: Template, poolOf: ReturnType<typeof poolsFor>, { phase, level, week, careful }: Time) {
  const used = new Set<string>();
  const isLight = phase === 'TAPER';
  const kept = WEEKS_KEPT[level];

  /** So many exercises of a pattern one trains in the same weeks. */
  function slots(pattern: Pattern): number {
    if (level === 1 && !careful) return LEARNT_AT_ONCE[pattern] ?? 1;
    const counts = [WARM_UP, ...Object.values(sessions)].map((all) => all.filter((each) => each === pattern).length);
    return Math.max(...counts);
  }

  function next(pattern: Pattern, turn: number): Part['exercises'] {
    const weeksTrained = level === 1 && LEARNT_LATER.includes(pattern) ? week - FIRST_MONTH : week;
    if (turn >= slots(pattern) || weeksTrained < 1 || (QUICK.includes(pattern) && phase !== 'STRENGTH')) return [];

    const pool = poolOf(pattern, turn);
    const weeks = isLight ? 0 : week - 1 + (PATTERNS.indexOf(pattern) % 2) * (kept / 2);
    const stage = Math.floor(weeks / kept);
    // Beginners stay with the last one, the others go around.
    const start = level === 1 ? Math.min(stage + turn, pool.length - 1) : (stage + turn) % pool.length;
    const inOrder = [...pool.slice(start), ...pool.slice(0, start).reverse()];
    const exercise = inOrder.find(({ title }) => !used.has(title));
    if (!exercise) return [];
    used.add(exercise.title);

    const isKnown = stage > 0 && !isHeavy(exercise) && (turn < slots(pattern) - 1 || start < stage + turn);
    const step = isLight ? 0 : isKnown ? MOST_STEPS : Math.min(MOST_STEPS, weeksTrained - 1, weeks % kept);
    return [{ exercise, amount: amountOf(exercise, phase, level, step) }];
  }

  return (patterns: readonly Pattern[]) =>
    patterns.flatMap((pattern, place) =>
      next(pattern, patterns.slice(0, place).filter((each) => each === pattern).length),
    );
}

/** Leaves out sets from the end until the time is enough. One set of something isn't worth the weights. */
function shortened(parts: Part[], minutes: number): Part[] {
  if (secondsOf(parts) <= minutes * 60) return parts;
  const last = parts.at(-1)!;
  const others = parts.slice(0, -1);
  return shortened(last.sets > 2 ? [...others, { ...last, sets: last.sets - 1 }] : others, minutes);
}

const PATTERNS = [...new Set(EXERCISES.map(({ pattern }) => pattern))];
/** Here control counts more than weight. */
const WITHOUT_HURRY_TO_LOAD: readonly Pattern[] = [...WARM_UP, 'HIP', 'TRUNK'];

/** What the runner can do with what they have, in the order in which it comes. */
function poolsFor({ equipment }: Person, level: number, careful?: boolean) {
  // A low box is a step.
  const owned = new Set(['BW', ...equipment, ...(equipment.includes('BOX') ? ['STEP'] : [])]);
  const usable = EXERCISES.filter(
    (exercise) =>
      exercise.level <= level && exercise.needs.every((type) => owned.has(type)) && (!careful || isGentle(exercise)),
  );
  return (pattern: Pattern, turn: number): Exercise[] => {
    const all = usable.filter((exercise) => exercise.pattern === pattern);
    if (level === 1) return all.filter(isFirst(({ title, needs }) => `${title} ${needs[0] === 'BW'}`));
    const suited = all.filter((exercise) => exercise.level >= level - 1);
    const heaviestFirst = (suited.length > 2 ? suited : all).toSorted((a, b) => loadOf(b) - loadOf(a));
    const ways = heaviestFirst.filter(isFirst(({ title }) => title));
    if (WITHOUT_HURRY_TO_LOAD.includes(pattern)) return all.filter((exercise) => ways.includes(exercise));
    // Whoever has a barbell begins with it.
    return ways.some(isHeavy) ? ways.filter((exercise) => isHeavy(exercise) === (turn === 0)) : ways;
  };
}

const isFirst = (keyOf: (exercise: Exercise) => string) => (exercise: Exercise, i: number, all: Exercise[]) =>
  all.findIndex((other) => keyOf(other) === keyOf(exercise)) === i;

const WEIGHTS: readonly EquipmentType[] = ['DB', 'KB', 'BARBELL'];
export const hasWeight = ({ needs }: Exercise) => needs.some((type) => WEIGHTS.includes(type));
const loadOf = (exercise: Exercise) => (hasWeight(exercise) ? 2 : exercise.needs[0] === 'BW' ? 0 : 1);

const MOST_STEPS = 3;

/** Repetitions or seconds of a set; `step` counts the weeks that the movement has been trained. */
function amountOf(exercise: Exercise, phase: StrengthRecipe['phase'], level: 1 | 2 | 3, step: number): number {
  const { pattern, seconds } = exercise;
  if (WARM_UP.includes(pattern)) return seconds ? 30 : 8;
  if (isQuick(exercise)) return seconds ? 20 : 5;
  if (seconds) return 10 + 10 * level + 5 * step;
  if (phase === 'TAPER') return 8;
  if (!hasWeight(exercise)) return (exercise.level === 3 ? 5 : 10) + step;
  if (phase === 'ENDURANCE') return 10 + step;
  return (level === 1 ? 8 : 6) + Math.min(2, step);
}

const QUICK: readonly Pattern[] = ['JUMP', 'POWER'];
export const isQuick = ({ pattern }: Exercise) => QUICK.includes(pattern);
const isHeavy = ({ pattern, needs }: Exercise) =>
  needs.includes('BARBELL') && (pattern === 'SQUAT' || pattern === 'HINGE');

/** Quick work and heavy lifts come first, alone; the rest goes in pairs, so that one muscle rests while another works. */
function grouped(all: Part['exercises'], rest: number): Omit<Part, 'sets'>[] {
  const quick = all.filter(({ exercise }) => isQuick(exercise));
  const heavy = all.filter(({ exercise }) => !isQuick(exercise) && isHeavy(exercise));
  const others = all.filter((each) => !quick.includes(each) && !heavy.includes(each));
  return [
    ...quick.map((each) => ({ exercises: [each], rest: REST.usual })),
    ...heavy.map((each) => ({ exercises: [each], rest: REST.heavy })),
    ...others.flatMap((_, i) => (i % 2 ? [] : [{ exercises: others.slice(i, i + 2), rest }])),
  ];
}

/** As long as it takes with calm repetitions, rests, and a moment to read and fetch things. */
export function secondsOf(parts: readonly Part[]): number {
  const ofExercise = ({ exercise, amount }: Part['exercises'][number]) =>
    amount * (exercise.seconds ? 1 : SECONDS.repetition) * (exercise.perSide ? 2 : 1) + SECONDS.change;
  return parts.reduce(
    (sum, { sets, exercises, rest }) =>
      sum + SECONDS.part + sets * (exercises.reduce((all, each) => all + ofExercise(each), 0) + rest),
    0,
  );
}
