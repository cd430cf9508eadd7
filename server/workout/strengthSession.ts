import type { EquipmentType } from '../../src/api/enums.ts';
import { addDays, type CalendarDay, mondayOf } from '../../src/services/calendarDay.ts';
import type { StrengthAnswers, StrengthRecipe } from '../plan/index.ts';
import { type Exercise, EXERCISES, isGentle, type Pattern } from './exercises.ts';

/**
 * How strength is trained:
 * - Each kind of day has its list of movements, the most useful first. The time decides how much of it is done. Half an
 *   hour holds three pairs, so the runner's goal must show in those.
 * - Each movement is a ladder of exercises (exercises.ts). Whoever has trained before begins on rung 3, others on 1.
 * - Repetitions grow each time. After three times a movement may go up a rung, but in one week only one of the legs and
 *   one other do: those that have waited longest.
 * - Beginners do eight movements in the first month, and no harder ones. Then the others come, one after the other.
 * - On calm days the legs work without weights. They have a ladder of their own for it.
 * - Hard exercises (from rung 7) come after six weeks. So do heavy weights and jumps, in the second half of a plan, for
 *   legs that have worked hard for three weeks without a long break.
 * - No weight is heavy before the third time.
 * - In light sessions nobody gets further. After two weeks off, sets, repetitions and weights begin small again. So do
 *   legs that have had two weeks of calm days only.
 * - In the last weeks before a taper nothing is new for the legs, and no weight is heavy for the first time.
 */
const FULL_BODY = {
  RUNNING_FOCUS: ['JUMP', 'SQUAT ROW', 'HINGE PLANK', 'CALF SIDE', 'LUNGE PRESS', 'HIP BELLY', 'BRIDGE ARMS'],
  ALL_ROUND_STRENGTH: ['POWER', 'SQUAT ROW', 'HINGE PRESS', 'CALF PLANK', 'LUNGE ARMS', 'OVERHEAD HIP', 'BRIDGE SIDE'],
};
const CALM = {
  RUNNING_FOCUS: ['SQUAT ROW', 'HINGE PLANK', 'CALF SIDE', 'HIP PRESS', 'ARMS BELLY'],
  ALL_ROUND_STRENGTH: ['SQUAT ROW', 'HINGE PRESS', 'CALF PLANK', 'HIP OVERHEAD', 'ARMS BELLY', 'SIDE'],
};
const LEGS_AND_CORE = ['SQUAT PLANK', 'HINGE CALF', 'LUNGE SIDE', 'BRIDGE BELLY', 'HIP'];
const UPPER_AND_CORE = ['ROW PRESS', 'HIP PLANK', 'OVERHEAD SIDE', 'ARMS BELLY', 'HINGE'];
/** After a birth or an injury. */
const CAREFUL = {
  RUNNING_FOCUS: ['SQUAT ROW', 'CALF HIP BELLY', 'HINGE', 'LUNGE'],
  ALL_ROUND_STRENGTH: ['SQUAT ROW', 'CALF HIP BELLY', 'HINGE PRESS', 'LUNGE'],
};

const WARM_UP: Pattern[] = ['PULSE', 'LOOSEN', 'LOOSEN', 'FEET'];
const LEGS: readonly Pattern[] = ['JUMP', 'POWER', 'SQUAT', 'HINGE', 'BRIDGE', 'LUNGE', 'CALF', 'HIP'];

const FIRST_RUNG = { beginner: 1, trained: 3 };
const LAST_RUNG_WHEN_LIGHT = 6;
const TIMES_ON_RUNG = 3;
const FIRST_MONTH = 4;
/** So many weeks a beginner trains before these come. After a birth or an injury the trunk can't wait. */
const WAIT: Partial<Record<Pattern, number>> = { LUNGE: 4, BELLY: 5, OVERHEAD: 6 };
const WEEKS_BEFORE_HARD = 6;
/** So much hard work must the legs have had lately. */
const LEG_DAYS = { least: 3, since: 21, within: 42 };
/** A little more for legs: whoever trains them every other week isn't away. */
const DAYS_OFF = { ofAll: 14, ofLegs: 16 };
/** With two sets, until the muscles know what is coming. */
const FIRST_SESSIONS = { ever: 4, afterBreak: 2 };

const LIGHT_PARTS = 2;
const MINUTES_PER_PART = 12;
const CALM_REPS = 12;
const SECONDS = { repetition: 3, change: 10, part: 30 };
const REST = { short: 60, usual: 90, heavy: 120 };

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

/** How the legs may work today. */
type Legs = 'FULL' | 'SOME_WEIGHT' | 'CALM';
/** A movement; on calm days it is another one. */
type Slot = Pattern | `calm ${Pattern}`;
/** The exercise that the runner has come to, and how often they have done it since the last long break. */
type Known = Map<Slot, { exercise: Exercise; times: number; wasHeavy?: boolean }>;
type Ladders = (slot: Slot) => Exercise[];

/** Makes one session after the other, in the order in which they are trained. */
export function createTraining() {
  /** Whatever went up a rung last is the last. */
  let known: Known = new Map();
  /** The Mondays of those in which the runner has trained. */
  const weeks = new Set<CalendarDay>();
  let sessions = 0;
  let lastDay: CalendarDay | undefined;
  /** When the legs have worked hard since the last long break. */
  let legDays: CalendarDay[] = [];

  return (wanted: Wanted, person: Person): Session => {
    const { date, careful, minutes, isLate } = wanted;
    const monday = mondayOf(date);
    const isLaterThan = (day: CalendarDay | undefined, days: number) => day !== undefined && date > addDays(day, days);
    const wasAway = isLaterThan(lastDay, DAYS_OFF.ofAll);
    const haveLegsRested = wasAway || isLaterThan(legDays.at(-1), DAYS_OFF.ofLegs);
    if (wasAway) sessions = Math.min(sessions, FIRST_SESSIONS.ever - FIRST_SESSIONS.afterBreak);
    if (haveLegsRested) legDays = [];
    for (const [slot, each] of known) if (wasAway || (haveLegsRested && isLoadedLeg(slot))) each.times = 0;

    const isNewWeek = !weeks.has(monday);
    const weeksBefore = isNewWeek ? weeks.size : weeks.size - 1;
    const isBeginner = careful ?? person.ability === 'BEGINNER';
    const isLight = wanted.easy ?? wanted.phase === 'TAPER';
    const hadLegs = legDays.at(-1) === addDays(date, -1);
    // Careful work is calm on every day.
    const legs = careful ? 'FULL' : hadLegs ? 'CALM' : legsOf(wanted, isLight, legDays.length > 0);
    const isFirst = sessions < FIRST_SESSIONS.ever || (legs !== 'CALM' && legDays.length < FIRST_SESSIONS.afterBreak);
    const lately = legDays.filter((day) => day > addDays(date, -LEG_DAYS.within));
    const isHard =
      wanted.phase === 'STRENGTH' &&
      legs === 'FULL' &&
      minutes >= 30 &&
      weeksBefore >= WEEKS_BEFORE_HARD &&
      lately.length >= LEG_DAYS.least &&
      lately[0]! <= addDays(date, -LEG_DAYS.since) &&
      !(isBeginner || isLight);

    const canDo = abilityOf(person, careful, weeksBefore);
    const ladderOf: Ladders = (slot) => ladderFor(slot, canDo);
    const mayClimb = isNewWeek && !isLight && !isLate && (!isBeginner || weeksBefore >= FIRST_MONTH);
    const now = mayClimb ? climbed(known, ladderOf, legDays.length > 0) : known;

    function find(pattern: Pattern) {
      const isSpared = legs !== 'FULL' && isForLegs(pattern);
      const slot: Slot = isSpared && legs === 'CALM' ? `calm ${pattern}` : pattern;
      // Whoever has only had calm days goes on from there.
      const before = now.get(slot) ?? now.get(`calm ${pattern}`);
      const first = isBeginner || isSpared ? FIRST_RUNG.beginner : FIRST_RUNG.trained;
      const rung = Math.max(first, before?.exercise.rung ?? 0);
      const exercise = onRung(ladderOf(slot), isLight ? Math.min(LAST_RUNG_WHEN_LIGHT, rung) : rung);
      const times = before?.exercise === exercise && !isLight ? (before?.times ?? 0) : 0;
      return {
        slot,
        exercise,
        times,
        isSpared,
        isNew: !before && !now.has(pattern),
        wasHeavy: Boolean(before?.wasHeavy),
      };
    }
    function entryOf(pattern: Pattern): Entry[] {
      const { exercise, times, isSpared, isNew, wasHeavy } = find(pattern);
      const isTooLate = isLate && !isFirst && isForLegs(pattern);
      const wait = careful && pattern === 'BELLY' ? 0 : (WAIT[pattern] ?? 0);
      const mustWait = isNew && (isTooLate || (isBeginner && weeksBefore < wait));
      if (!exercise || mustWait || (isQuick({ pattern }) && !isHard)) return [];
      const isHeavy = isHard && exercise.mayBeHeavy && times > 1 && (wasHeavy || !isLate);
      const amount = amountOf(exercise, isHeavy, times);
      return [{ exercise, isHeavy, amount: isSpared ? Math.min(CALM_REPS, amount) : amount }];
    }

    const pairs = listOf(wanted, person, legs)
      .map((pair) => (pair.split(' ') as Pattern[]).flatMap(entryOf))
      .filter(({ length }) => length > 0);
    const quick = pairs.filter(([first]) => isQuick(first!.exercise));
    const count = isLight ? LIGHT_PARTS : Math.ceil(minutes / MINUTES_PER_PART);
    const others = pairs.slice(quick.length, quick.length + count);
    const sets = isLight || isFirst ? 2 : isBeginner || legs !== 'FULL' ? 3 : 4;
    const rest = minutes < 60 || isLight ? REST.short : REST.usual;
    const work = [...quick, ...withBigLiftsAlone(others)].map((exercises): Part => ({
      sets,
      exercises,
      rest: restAfter(exercises, rest),
    }));
    const warmUp = warmUpOf(
      (each) => canDo(each) && (isHard || (!each.jumps && (legs === 'FULL' || !hasWeight(each)))),
      Math.floor(weeksBefore / FIRST_MONTH),
    );
    const parts = fitted([{ sets: 2, exercises: warmUp, rest: 0 }, ...work], minutes);
    const done = parts.slice(1).flatMap(({ exercises }) => exercises);
    const heavy = done.filter(({ isHeavy }) => isHeavy);
    const phase = isLight ? 'TAPER' : heavy.length > 1 ? 'STRENGTH' : 'ENDURANCE';
    if (wanted.isMissed) return { phase, parts };

    if (!isLight) {
      known = now;
      for (const { exercise, isHeavy } of done) {
        const { slot, times, wasHeavy } = find(exercise.pattern);
        known.set(slot, { exercise, times: times + 1, wasHeavy: wasHeavy || isHeavy });
      }
      if (legs !== 'CALM') legDays.push(date);
    }
    weeks.add(monday);
    lastDay = date;
    sessions++;
    return { phase, parts };
  };
}

function legsOf({ focus, lightLegs, isOnlyLegDay, isLate }: Wanted, isLight: boolean, isUsedToIt: boolean): Legs {
  if (!lightLegs && focus !== 'UPPER_AND_CORE') return 'FULL';
  return isOnlyLegDay && !isLight && (isUsedToIt || !isLate) ? 'SOME_WEIGHT' : 'CALM';
}

function listOf({ careful, focus }: Wanted, { goal }: Person, legs: Legs): string[] {
  if (careful) return CAREFUL[goal];
  if (focus === 'UPPER_AND_CORE') return UPPER_AND_CORE;
  if (legs === 'CALM') return CALM[goal];
  return focus === 'LEGS_AND_CORE' ? LEGS_AND_CORE : FULL_BODY[goal];
}

type Test = (exercise: Exercise) => boolean;

function abilityOf({ ability, equipment }: Person, careful: boolean | undefined, weeksBefore: number): Test {
  const level = { BEGINNER: 1, INTERMEDIATE: 2, ADVANCED: weeksBefore < WEEKS_BEFORE_HARD ? 2 : 3 }[ability];
  // A low box is a step. A heel that sinks below one pulls at a sore tendon.
  const owned = new Set(['BW', ...equipment, ...(equipment.includes('BOX') && !careful ? ['STEP'] : [])]);
  return (exercise) =>
    (careful ? isGentle(exercise) : exercise.level <= level) && exercise.needs.every((type) => owned.has(type));
}

const BY_PATTERN = Map.groupBy(
  EXERCISES.toSorted((a, b) => a.rung - b.rung),
  ({ pattern }) => pattern,
);

/** What the runner can do, one exercise for each rung. Whoever has lifted a weight goes on with one as heavy, at least. */
function ladderFor(slot: Slot, canDo: Test): Exercise[] {
  const isCalm = slot.startsWith('calm ');
  const ladder: Exercise[] = [];
  for (const exercise of BY_PATTERN.get(slot.replace('calm ', '') as Pattern)!) {
    const below = ladder.at(-1);
    const isHigher = !below || (exercise.rung > below.rung && (!hasWeight(below) || loadOf(exercise) >= loadOf(below)));
    if (isHigher && canDo(exercise) && !(isCalm && (!isGentle(exercise) || hasWeight(exercise)))) ladder.push(exercise);
  }
  return ladder;
}

const onRung = (ladder: Exercise[], rung: number): Exercise | undefined =>
  ladder.findLast((exercise) => exercise.rung <= rung) ?? ladder[0];

/** One movement of the legs and one other go up a rung. Calm ones only have their turn when no other is ready. */
function climbed(known: Known, ladderOf: Ladders, hasLegDays: boolean): Known {
  const ready = [...known].flatMap(([slot, { exercise, times }]) => {
    if (!hasLegDays && isLoadedLeg(slot)) return [];
    const next = ladderOf(slot).find(({ rung }) => rung > exercise.rung);
    return next && times >= TIMES_ON_RUNG ? [{ slot, exercise: next }] : [];
  });
  const ofLegs = ready.filter(({ exercise }) => isForLegs(exercise.pattern));
  const after = new Map(known);
  for (const next of [
    ofLegs.find(({ slot }) => !slot.startsWith('calm ')) ?? ofLegs[0],
    ready.find((each) => !ofLegs.includes(each)),
  ]) {
    if (!next) continue;
    after.delete(next.slot);
    after.set(next.slot, { exercise: next.exercise, times: 0 });
  }
  return after;
}

/** All four change together, each month. */
function warmUpOf(canDo: Test, month: number): Entry[] {
  return WARM_UP.map((pattern, place) => {
    const all = BY_PATTERN.get(pattern)!.filter(canDo);
    const isSecond = WARM_UP.indexOf(pattern) < place;
    const exercise = all[(month + (isSecond ? all.length >> 1 : 0)) % all.length]!;
    return { exercise, isHeavy: false, amount: exercise.seconds ? 20 : 5 };
  });
}

const LOADS: Partial<Record<EquipmentType, number>> = { BW: 0, DB: 2, KB: 2, PUB: 2, BARBELL: 3 };
export const loadOf = ({ needs }: Exercise) => Math.max(...needs.map((type) => LOADS[type] ?? 1));
export const hasWeight = ({ needs }: Exercise) => needs.some((type) => ['DB', 'KB', 'BARBELL'].includes(type));

/** With a dumbbell it is the same as with a kettlebell. */
export const nameOf = (exercise: Exercise) => `${exercise.title} ${loadOf(exercise)}`;

export const isForLegs = (pattern: Pattern) => LEGS.includes(pattern);
const isLoadedLeg = (slot: Slot) => isForLegs(slot as Pattern);
export const isQuick = ({ pattern }: Pick<Exercise, 'pattern'>) => pattern === 'JUMP' || pattern === 'POWER';

/** Repetitions or seconds of a set. They grow each time, up to where a heavier weight or a harder way is better. */
function amountOf(exercise: Exercise, isHeavy: boolean, times: number): number {
  if (isQuick(exercise)) return exercise.seconds ? 15 : 5;
  if (exercise.seconds) return Math.min(45, 20 + 5 * times);
  if (isHeavy) return 6;
  if (hasWeight(exercise)) return Math.min(12, 8 + Math.floor(times / 2));
  if (exercise.level === 3) return Math.min(10, 4 + Math.floor(times / 2));
  return Math.min(isForLegs(exercise.pattern) ? 15 : 12, 8 + times);
}

/** Big lifts with a barbell come first, alone; what would have been done in turn with them follows. */
function withBigLiftsAlone(pairs: Entry[][]): Entry[][] {
  const isBig = ({ exercise: { pattern, needs } }: Entry) =>
    needs.includes('BARBELL') && (pattern === 'SQUAT' || pattern === 'HINGE');
  const [split, others] = [pairs.filter((pair) => pair.some(isBig)), pairs.filter((pair) => !pair.some(isBig))];
  const big = split.flat().filter(isBig);
  const partners = split.flat().filter((each) => !isBig(each));
  return [...big.map((each) => [each]), ...(partners.length > 0 ? [partners] : []), ...others];
}

function restAfter([one, other]: Entry[], usual: number): number {
  if (isQuick(one!.exercise)) return REST.usual;
  return one!.isHeavy && !other ? REST.heavy : usual;
}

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
