import type { EquipmentType } from '../../src/api/enums.ts';
import { addDays, type CalendarDay, mondayOf } from '../../src/services/calendarDay.ts';
import type { StrengthAnswers, StrengthRecipe } from '../plan/index.ts';
import { type Exercise, EXERCISES, isGentle, type Pattern, WORKS } from './exercises.ts';

/** Without answers it is a session for anybody: basic, and without equipment. */
export type Person = Pick<StrengthAnswers, 'ability' | 'goal' | 'equipment'>;

export interface Wanted extends Omit<StrengthRecipe, 'type' | 'turn'> {
  date: CalendarDay;
  /** A session that was left out has made nobody stronger. */
  isMissed?: boolean;
  /** Too little time is left to get good at anything new. */
  isLate?: boolean;
}

export interface Entry {
  exercise: Exercise;
  amount: number;
  /** With a weight that makes the last repetitions hard. */
  isHeavy: boolean;
}

export interface Part {
  sets: number;
  exercises: Entry[];
  /** Seconds after each set. */
  rest: number;
}

export interface Session {
  phase: StrengthRecipe['phase'];
  parts: Part[];
}

const WARM_UP: Pattern[] = ['PULSE', 'LOOSEN', 'LOOSEN', 'FEET'];

/** The most useful first: a short session ends earlier. SPARED is for days on which the legs do calm work only. */
const SESSIONS: Record<StrengthAnswers['goal'], Record<'FULL_BODY' | 'LEGS_AND_CORE' | 'SPARED', string>> = {
  RUNNING_FOCUS: {
    FULL_BODY: 'JUMP SQUAT ROW HINGE CALF PLANK BRIDGE LUNGE RAISE PRESS SIDE STANCE',
    LEGS_AND_CORE: 'JUMP SQUAT PLANK HINGE CALF LUNGE SIDE BRIDGE HIP HAMSTRING SOLEUS STEP',
    SPARED: 'BRIDGE PLANK CALF ROW SQUAT SIDE HIP RAISE PRESS BELLY STANCE BACK',
  },
  ALL_ROUND_STRENGTH: {
    FULL_BODY: 'POWER SQUAT ROW PRESS HINGE PLANK CALF RAISE LUNGE OVERHEAD BRIDGE SIDE ARMS',
    LEGS_AND_CORE: 'SQUAT PLANK HINGE CALF LUNGE SIDE BRIDGE BELLY HIP STEP SOLEUS HAMSTRING',
    SPARED: 'ROW BRIDGE PRESS CALF PLANK SQUAT RAISE OVERHEAD HIP SIDE ARMS BELLY BACK',
  },
};
const UPPER = 'ROW PRESS PLANK RAISE OVERHEAD SIDE ARMS BELLY HIP BACK BRIDGE';
const LIGHT = 'SQUAT ROW BRIDGE PLANK CALF RAISE';
const LIGHT_UPPER = 'ROW PLANK PRESS RAISE SIDE';
const CAREFUL = 'SQUAT HIP BRIDGE CALF ROW PRESS STANCE LUNGE';

const LEVELS = { BEGINNER: 1, INTERMEDIATE: 2, ADVANCED: 3 } as const;
type Level = 1 | 2 | 3;

/** Movements stay for a block of sessions, in which they only grow. The next one has a few new ones. */
const BLOCK = { sessions: 6, weeks: { 1: 4, 2: 3, 3: 2 }, newOnes: { 1: 2, 2: 3, 3: 3 } } as const;
const FEWEST_TIMES = 6;
/** All that a beginner learns in the first weeks. */
const BASICS: readonly Pattern[] = ['SQUAT', 'BRIDGE', 'CALF', 'HIP', 'ROW', 'RAISE', 'PRESS', 'PLANK'];
const WEEKS_BEFORE_HEAVY = 6;
/** With fewer sets, until the muscles know what is coming. */
const FIRST_SESSIONS = 4;
const LIGHT_EXERCISES = 4;
const CALM_REPS = 12;
const MINUTES_PER_EXERCISE = 5.5;

const SECONDS = { repetition: 3, change: 10, part: 30 };
const REST = { short: 60, usual: 90, heavy: 120 };

/**
 * Makes one session after the other, in the order in which they are trained: each goes on from what its runner has done
 * so far. Same sessions, same exercises.
 */
export function createTraining() {
  const laddersOf = remembered((kind: string) => laddersFor(...(JSON.parse(kind) as Parameters<typeof laddersFor>)));
  /** How often each exercise was done. */
  const times = new Map<string, number>();
  const timesOf = (exercise: Exercise) => times.get(nameOf(exercise)) ?? 0;
  let block = { index: 0, sessions: 0, weeks: 0, newOnes: 0 };
  let [sessions, weeks] = [0, 0];
  let last: CalendarDay | undefined;
  /** The last time that the legs worked hard. */
  let lastLegs: CalendarDay | undefined;
  /** Since the runner has been on this level, with this equipment. Light sessions don't count. */
  let usual: { who?: string; first?: CalendarDay; sessions: number } = { sessions: 0 };

  return (wanted: Wanted, person: Person): Session => {
    const { date, careful, easy, minutes } = wanted;
    const isNewWeek = !last || mondayOf(last) !== mondayOf(date);
    const weeksBefore = isNewWeek ? weeks : weeks - 1;
    const isLight = easy ?? wanted.phase === 'TAPER';
    const level = careful ? 1 : LEVELS[person.ability];
    const mayBeHeavy = wanted.phase === 'STRENGTH' && level > 1 && minutes >= 30 && weeksBefore >= WEEKS_BEFORE_HEAVY;
    const phase = isLight ? 'TAPER' : mayBeHeavy ? 'STRENGTH' : 'ENDURANCE';
    const sparesLegs = Boolean(wanted.lightLegs) || wanted.focus === 'UPPER_AND_CORE';
    const limits: Limits = { careful, sparesLegs, mayJump: phase === 'STRENGTH' && !sparesLegs };
    const ladderOf = laddersOf(JSON.stringify([{ equipment: person.equipment }, level, limits]));

    const who = JSON.stringify([person.ability, person.goal, person.equipment]);
    const now = usual.who === who ? usual : { who, sessions: 0 };
    const isBeginning = now.sessions < 2 || !now.first || date < addDays(now.first, 7);
    const isOver = isNewWeek && block.sessions >= BLOCK.sessions && block.weeks >= BLOCK.weeks[level];
    const own = isOver ? { index: block.index + 1, sessions: 0, weeks: 0, newOnes: BLOCK.newOnes[level] } : block;

    const patterns = templateOf(wanted, person, isLight).split(' ') as Pattern[];
    const chosen = chooseExercises(
      level === 1 && weeksBefore < BLOCK.weeks[1] ? patterns.filter((each) => BASICS.includes(each)) : patterns,
      {
        ladderOf,
        timesOf,
        most: isLight ? LIGHT_EXERCISES : Math.round(minutes / MINUTES_PER_EXERCISE),
        isLight,
        newOnes: isBeginning ? Infinity : isLight || wanted.isLate ? 0 : own.newOnes,
        mayBeginJumps: !wanted.isLate && own.weeks > (isNewWeek ? 0 : 1),
        sparesLegs,
        hasLegDays: lastLegs !== undefined && date <= addDays(lastLegs, 7),
      },
    );
    const entries = chosen.map((exercise): Entry => {
      const isHeavy = phase === 'STRENGTH' && isLift(exercise) && timesOf(exercise) > 1;
      const amount = amountOf(exercise, isHeavy, isLight ? 0 : timesOf(exercise));
      const isCalm = sparesLegs && isForLegs(exercise.pattern);
      return { exercise, isHeavy, amount: isCalm ? Math.min(CALM_REPS, amount) : amount };
    });
    const warmUp: Part = { sets: 2, exercises: warmUpOf(ladderOf, own.index), rest: 0 };
    const groups = grouped(entries, minutes < 60 || isLight ? REST.short : REST.usual);
    const sets = isLight || sessions < FIRST_SESSIONS ? 2 : level === 1 || sparesLegs ? 3 : 4;
    const parts = fitted([warmUp, ...groups.map((group) => ({ ...group, sets }))], minutes);
    if (wanted.isMissed) return { phase, parts };

    const done = parts.slice(1).flatMap(({ exercises }) => exercises.map(({ exercise }) => exercise));
    const learnt = done.filter((exercise) => timesOf(exercise) === 0).length;
    for (const exercise of done) times.set(nameOf(exercise), timesOf(exercise) + 1);
    const week = isNewWeek ? 1 : 0;
    block = {
      index: own.index,
      sessions: own.sessions + 1,
      weeks: own.weeks + week,
      newOnes: isBeginning ? 0 : Math.max(0, own.newOnes - learnt),
    };
    usual = isLight ? now : { who, first: now.first ?? date, sessions: now.sessions + 1 };
    if (!sparesLegs) lastLegs = date;
    [sessions, weeks, last] = [sessions + 1, weeks + week, date];
    return { phase, parts };
  };
}

interface Choice {
  ladderOf(pattern: Pattern): Exercise[];
  timesOf(exercise: Exercise): number;
  most: number;
  isLight: boolean;
  /** So many exercises may be new. */
  newOnes: number;
  /** Also when these have come already, in an earlier week. */
  mayBeginJumps: boolean;
  sparesLegs: boolean;
  /** There are other days on which the legs work hard. */
  hasLegDays: boolean;
}

/** For each movement the exercise that the runner has come to, and for a few the next one. */
function chooseExercises(patterns: Pattern[], choice: Choice) {
  const { ladderOf, timesOf, most, isLight, mayBeginJumps, sparesLegs, hasLegDays } = choice;
  let { newOnes } = choice;
  const chosen: Exercise[] = [];
  const isTaken = ({ title }: Exercise) => chosen.some((other) => other.title === title);
  for (const pattern of patterns) {
    if (chosen.length === most) break;
    const ladder = ladderOf(pattern);
    const exercise = ladder.findLast((each) => timesOf(each) > 0) ?? ladder[0];
    if (!exercise || isTaken(exercise)) continue;
    // Calm work for the legs is so simple that it may come at any time.
    const isKnown = timesOf(exercise) > 0 || (sparesLegs && isForLegs(pattern));
    // Another movement leaves room for a harder way of a known one. Jumps may come once legs are strong enough.
    const isWelcome = isQuick(exercise) ? newOnes > 0 || mayBeginJumps : newOnes > 1;
    if (!isKnown && !isWelcome) continue;
    if (!isKnown) newOnes--;
    chosen.push(exercise);
  }

  if (isLight) return chosen;

  const nextOf = (exercise: Exercise) => {
    const ladder = ladderOf(exercise.pattern);
    return ladder[ladder.indexOf(exercise) + 1];
  };
  const gainOf = (exercise: Exercise) =>
    10 * (loadOf(nextOf(exercise) ?? exercise) - loadOf(exercise)) + (isForLegs(exercise.pattern) ? 1 : 0);
  // Legs get on where they may work hard, if they ever may: the other days leave them one.
  const leavesLegs = sparesLegs && hasLegDays;
  for (const exercise of chosen.toSorted((a, b) => gainOf(b) - gainOf(a) || timesOf(b) - timesOf(a))) {
    const next = nextOf(exercise);
    if (!next || isTaken(next) || timesOf(exercise) < FEWEST_TIMES) continue;
    if (newOnes <= (leavesLegs ? 1 : 0) || (leavesLegs && isForLegs(exercise.pattern))) continue;
    chosen[chosen.indexOf(exercise)] = next;
    newOnes--;
  }
  return chosen;
}

function templateOf({ focus, careful, lightLegs }: Wanted, { goal }: Person, isLight: boolean): string {
  if (isLight) return focus === 'UPPER_AND_CORE' && !careful ? LIGHT_UPPER : LIGHT;
  if (careful) return CAREFUL;
  if (focus === 'UPPER_AND_CORE') return UPPER;
  return SESSIONS[goal][lightLegs ? 'SPARED' : focus];
}

const LEGS: readonly Pattern[] = [
  'SQUAT',
  'BRIDGE',
  'HINGE',
  'HAMSTRING',
  'LUNGE',
  'STEP',
  'CALF',
  'SOLEUS',
  'HIP',
  'STANCE',
  'JUMP',
  'POWER',
];
export const isForLegs = (pattern: Pattern) => LEGS.includes(pattern);

/** What tired legs can do, and legs that must be fresh tomorrow. */
const CALM: readonly Pattern[] = ['SQUAT', 'BRIDGE', 'CALF', 'SOLEUS', 'HIP', 'STANCE'];

/** Here control counts more than weight. */
const WITHOUT_HURRY_TO_LOAD: readonly Pattern[] = [
  ...WARM_UP,
  'JUMP',
  'POWER',
  'HAMSTRING',
  'STEP',
  'ROW',
  'RAISE',
  'ARMS',
  'PLANK',
  'SIDE',
  'BELLY',
  'BACK',
];

interface Limits {
  careful?: boolean;
  sparesLegs: boolean;
  mayJump: boolean;
}

/** A movement's exercises that the runner can do with what they have, each harder or heavier than the one before. */
function laddersFor({ equipment }: Pick<Person, 'equipment'>, level: Level, { careful, sparesLegs, mayJump }: Limits) {
  // A low box is a step.
  const owned = new Set(['BW', ...equipment, ...(equipment.includes('BOX') ? ['STEP'] : [])]);
  const isCalm = ({ pattern, level: own, needs }: Exercise) => CALM.includes(pattern) && own < 3 && needs[0] === 'BW';
  const usable = EXERCISES.filter(
    (exercise) =>
      exercise.level <= level &&
      exercise.needs.every((type) => owned.has(type)) &&
      (!careful || isGentle(exercise)) &&
      (mayJump || (!exercise.jumps && !isQuick(exercise))) &&
      (!sparesLegs || !isForLegs(exercise.pattern) || isCalm(exercise)) &&
      (!sparesLegs || !WARM_UP.includes(exercise.pattern) || !hasWeight(exercise)),
  );

  function ladder(pattern: Pattern): Exercise[] {
    const all = usable.filter((exercise) => exercise.pattern === pattern).toSorted((a, b) => a.level - b.level);
    if (WITHOUT_HURRY_TO_LOAD.includes(pattern)) {
      const heaviestFirst = all.toSorted((a, b) => loadOf(b) - loadOf(a));
      return suited(all).filter((each) => heaviestFirst.find(({ title }) => title === each.title) === each);
    }
    const heaviest = Math.max(...all.map(loadOf));
    // Whoever has trained before begins with the heaviest that isn't hard to do well.
    const lightest = level === 1 ? 0 : Math.max(0, ...all.filter((each) => each.level < 3).map(loadOf));
    const heavy = suited(all.filter((each) => loadOf(each) >= lightest));
    // Of what is lighter, one way is enough.
    const keyOf = (exercise: Exercise) => (loadOf(exercise) < heaviest ? loadOf(exercise) : nameOf(exercise));
    return heavy
      .filter((each) => heavy.find((other) => keyOf(other) === keyOf(each)) === each)
      .toSorted((a, b) => loadOf(a) - loadOf(b));
  }

  /** Without what is too easy, if enough is left. */
  function suited(all: Exercise[]): Exercise[] {
    const fitting = all.filter((exercise) => exercise.level >= level - 1);
    return fitting.length > 1 ? fitting : all;
  }

  return remembered(ladder);
}

function remembered<Key, Value>(make: (key: Key) => Value): (key: Key) => Value {
  const made = new Map<Key, Value>();
  return (key) => {
    if (!made.has(key)) made.set(key, make(key));
    return made.get(key)!;
  };
}

/** One of the four changes with each block. */
function warmUpOf(ladderOf: (pattern: Pattern) => Exercise[], block: number): Entry[] {
  return WARM_UP.map((pattern, place) => {
    const all = ladderOf(pattern);
    const turn =
      Math.floor((block + place) / WARM_UP.length) + (WARM_UP.indexOf(pattern) < place ? all.length >> 1 : 0);
    const exercise = all[turn % all.length]!;
    return { exercise, isHeavy: false, amount: exercise.seconds ? 20 : 5 };
  });
}

const LOAD = { body: 0, tool: 1, weight: 2, barbell: 3 };
const WEIGHTS: readonly EquipmentType[] = ['DB', 'KB', 'BARBELL'];
export const hasWeight = ({ needs }: Exercise) => needs.some((type) => WEIGHTS.includes(type));

export function loadOf({ needs }: Exercise): number {
  if (needs.includes('BARBELL')) return LOAD.barbell;
  return needs.some((type) => WEIGHTS.includes(type)) ? LOAD.weight : needs[0] === 'BW' ? LOAD.body : LOAD.tool;
}

/** With a dumbbell it is the same as with a kettlebell. */
export const nameOf = (exercise: Exercise) => `${exercise.title} ${loadOf(exercise)}`;

/** Small muscles and the trunk get no heavy weights. */
const isLift = (exercise: Exercise) =>
  hasWeight(exercise) &&
  !isQuick(exercise) &&
  (isForLegs(exercise.pattern) || ['ROW', 'PRESS', 'OVERHEAD'].includes(exercise.pattern));

/** Repetitions or seconds of a set. They grow each time, up to where a heavier weight or a harder way is better. */
function amountOf(exercise: Exercise, isHeavy: boolean, times: number): number {
  if (isQuick(exercise)) return exercise.seconds ? 15 : 5;
  if (exercise.seconds) return Math.min(45, 20 + 5 * times);
  if (isHeavy) return 6;
  if (hasWeight(exercise)) return Math.min(12, 8 + Math.floor(times / 2));
  if (exercise.level === 3) return Math.min(10, 4 + times);
  return Math.min(isForLegs(exercise.pattern) ? 15 : 12, 8 + times);
}

const QUICK: readonly Pattern[] = ['JUMP', 'POWER'];
export const isQuick = ({ pattern }: Exercise) => QUICK.includes(pattern);
const isBigLift = ({ exercise: { pattern, needs }, isHeavy }: Entry) =>
  isHeavy && needs.includes('BARBELL') && (pattern === 'SQUAT' || pattern === 'HINGE');

/** Quick work and big lifts come first, alone; the rest goes in pairs, so that one muscle rests while another works. */
function grouped(all: Entry[], rest: number): Omit<Part, 'sets'>[] {
  const quick = all.filter(({ exercise }) => isQuick(exercise));
  const big = all.filter(isBigLift);
  const others = all.filter((each) => !quick.includes(each) && !big.includes(each));
  const [one, other] = [paired(others, false), paired(others, true)];
  const pairs = other.length < one.length ? other : one;
  return [
    ...quick.map((each) => ({ exercises: [each], rest: REST.usual })),
    ...big.map((each) => ({ exercises: [each], rest: REST.heavy })),
    ...pairs.map((exercises) => ({ exercises, rest })),
  ];
}

/** Each with the next one that works other muscles, or with the last. */
function paired([one, ...others]: Entry[], withLast: boolean): Entry[][] {
  if (!one) return [];
  const isPartner = (other: Entry) => areApart(one.exercise, other.exercise);
  const partner = withLast ? others.findLast(isPartner) : others.find(isPartner);
  const rest = others.filter((other) => other !== partner);
  return [partner ? [one, partner] : [one], ...paired(rest, withLast)];
}

const areApart = (a: Exercise, b: Exercise) => !WORKS[a.pattern].some((muscle) => WORKS[b.pattern].includes(muscle));

/** Takes away sets, from the end, until the time is enough. With two left, the session ends earlier. */
function fitted(parts: Part[], minutes: number): Part[] {
  if (secondsOf(parts) <= minutes * 60) return parts;
  const most = Math.max(...parts.map(({ sets }) => sets));
  const longest = parts.findLastIndex(({ sets }) => sets === most);
  return fitted(most > 2 ? parts.with(longest, { ...parts[longest]!, sets: most - 1 }) : parts.slice(0, -1), minutes);
}

/** As long as it takes with calm repetitions, rests, and a moment to read and fetch things. */
export function secondsOf(parts: readonly Part[]): number {
  const ofExercise = ({ exercise, amount }: Entry) =>
    amount * (exercise.seconds ? 1 : SECONDS.repetition) * (exercise.perSide ? 2 : 1) + SECONDS.change;
  return parts.reduce(
    (sum, { sets, exercises, rest }) =>
      sum + SECONDS.part + sets * (exercises.reduce((all, each) => all + ofExercise(each), 0) + rest),
    0,
  );
}
