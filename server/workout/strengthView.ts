/*
 * Turns the strength recipes of a plan into the fields that are shown for a strength day.
 * strengthSessions walks through the whole plan once and feeds its dated strength workouts to one
 * shared training, so that a session can build on those before it. The map it returns reaches
 * strengthFields through the surroundings and has to be there before a strength workout is viewed.
 * strengthFields settles wording and duration at once but leaves the parts to a function, which
 * goes down through partView and exerciseView when it is called.
 */
import type { Coach } from '../../src/api/enums.ts';
import type { CalendarDay } from '../../src/services/calendarDay.ts';
import type { StrengthAnswers, StrengthRecipe } from '../plan/index.ts';
import { equipmentNames, EXERCISE_VIDEOS } from './exercises.ts';
import {
  createTraining,
  type Entry,
  hasWeight,
  isQuick,
  type Part,
  secondsOf,
  type Session,
} from './strengthSession.ts';
import type { Workout } from './workouts.ts';

const FOCUS_NAMES: Record<StrengthRecipe['focus'], string> = {
  FULL_BODY: 'Full Body',
  LEGS_AND_CORE: 'Legs and Core',
  UPPER_AND_CORE: 'Upper and Core',
};

interface Look {
  /** The focus stands beside it, so it doesn't say it again. */
  title: string;
  description: string;
  weight: string;
  tip: string;
}

const USUAL_TIP = 'End each set knowing that you could do two more.';
/**
 * Two cases share the table with the phases and override them: careful wins over easy, and easy
 * over the phase. exerciseView compares a look with the STRENGTH entry by identity, so entries
 * must be handed on as they are, not copied.
 */
const LOOKS: Record<StrengthRecipe['phase'] | 'EASY' | 'CAREFUL', Look> = {
  ENDURANCE: {
    title: 'Lasting Strength',
    description: 'Plenty of calm reps that never get too hard, to build strength that lasts.',
    weight: 'A weight that you could lift a few times more',
    tip: USUAL_TIP,
  },
  STRENGTH: {
    title: 'Strength and Power',
    description: 'Fewer reps with heavier weights, to build strength and power.',
    weight: 'A weight that makes the last two reps hard',
    tip: USUAL_TIP,
  },
  TAPER: {
    title: 'Light Strength',
    description: 'A short session that keeps you fresh for your goal.',
    weight: 'A light weight',
    tip: 'Stop each set long before it gets hard.',
  },
  EASY: {
    title: 'Light Strength',
    description: 'A short session for an easier week: you get stronger while you rest.',
    weight: 'A light weight',
    tip: 'Stop each set long before it gets hard.',
  },
  CAREFUL: {
    title: 'Gentle Strength',
    description:
      'Calm movements for legs, trunk and pelvic floor. Stop if you leak, feel heaviness in your pelvis, or anything hurts.',
    weight: 'A weight so light that you never hold your breath',
    tip: 'Breathe out and draw up your pelvic floor as you lift. Stop if anything hurts, pulls or presses down.',
  },
};
/**
 * Chosen by the index of a part: the first two belong to the parts 0 and 1, the last two take
 * turns in those that follow.
 */
const PART_COMMENTS = [
  'Move gently and get warm before you lift anything.',
  'Take your time: every rep should look the same.',
  'Keep breathing, and rest when your form slips.',
  'One exercise after the other without a pause, then rest.',
];
const ALONE_COMMENT = 'Rest after each set until you feel ready for the next.';
/** The first words are seen before the rest is opened. */
const BARBELL_COMMENT =
  'Alone? Use safety bars, or a weight that you could lift five times more. Begin with two lighter sets, and stop if anything hurts.';
const LAST_COMMENT = 'Last part. Leave a little in the tank.';
const QUICK_COMMENT = 'Quick and clean, then rest until you feel fresh again.';
const COACH: Coach = 'PARDEN';

/** Without answers it is a session for anybody. */
const UNKNOWN = {
  ability: 'BEGINNER',
  goal: 'RUNNING_FOCUS',
  equipment: [],
} as const satisfies Partial<StrengthAnswers>;

/** What a session depends on besides its own row. */
export interface StrengthSurroundings {
  /** Of the whole plan: each goes on from those before it. */
  sessions?: ReadonlyMap<string, Session>;
  /** Perhaps after a birth or an injury. */
  isCareful?: boolean;
  /** What the runner has written down for an exercise. */
  noteOf(exercise: string): string | null;
}

interface Runner {
  strength: StrengthAnswers | null;
  isCareful: boolean;
  today: CalendarDay;
}

/** So many weeks must follow the one that has something new. */
const LEAST_LEFT = 3;
/**
 * Easy and taper sessions don't count towards the weeks that must follow something new.
 */
const isUsual = ({ recipe }: Workout) => recipe.type === 'STRENGTH' && !recipe.easy && recipe.phase !== 'TAPER';

/** All strength sessions of a plan by their workouts, which come in the order of their days. */
export function strengthSessions(all: readonly Workout[], { strength, isCareful, today }: Runner) {
  // Holds for the whole plan, so the loop must keep its order and can't be cut down to a few
  // workouts.
  const next = createTraining();
  const sessions = new Map<string, Session>();
  // Two usual sessions in one week count once. With usual weeks 1, 2, 4, 5 and 6, a session in
  // week 2 has three of them after it and isn't late; one in week 4 has only two and is.
  const usualWeeks = [...new Set(all.filter(isUsual).map(({ week }) => week))];
  for (const workout of all) {
    // A workout dated today isn't missed unless it was skipped, and a completed one never is.
    const { id, recipe, date, week, completed, skipped, asDone } = workout;
    if (recipe.type !== 'STRENGTH' || !date) continue;
    // Older recipes don't tell whether they are careful.
    const wanted = {
      ...recipe,
      isLate: usualWeeks.filter((later) => later > week).length < LEAST_LEFT,
      date,
      careful: recipe.careful ?? (isCareful || undefined),
      isMissed: !completed && (skipped || date < today),
    };
    // Answers kept in asDone come first, so changing the present ones doesn't alter that session's
    // own input.
    sessions.set(id, next(wanted, asDone?.strength ?? strength ?? UNKNOWN));
  }
  return sessions;
}

/**
 * The recipe has to be of type STRENGTH, as the cast doesn't check it; viewOf does so before it
 * calls.
 */
export function strengthFields(workout: Workout, around: StrengthSurroundings) {
  const recipe = workout.recipe as StrengthRecipe;
  // The recipe's own flag wins even when it is false, as in strengthSessions, so that the words
  // fit the exercises.
  const careful = recipe.careful ?? around.isCareful;
  const focus = careful ? 'FULL_BODY' : recipe.focus;
  // The map has to be made from a list that holds this workout with a date, since workouts without
  // one get no session.
  const { phase, parts } = around.sessions!.get(workout.id)!;
  const look = careful ? LOOKS.CAREFUL : recipe.easy ? LOOKS.EASY : LOOKS[phase];
  // Rounded to five minutes, but never more than the recipe allows: 1700 seconds round to 30
  // minutes, and a recipe of 25 keeps it at 25.
  const minutes = Math.min(recipe.minutes, 5 * Math.round(secondsOf(parts) / 300));
  return {
    __typename: 'DayStrength' as const,
    strengthType: focus,
    strengthTypeV2: focus,
    strengthTypeDisplay: FOCUS_NAMES[focus],
    strengthTypeIndex: recipe.turn % 3,
    strengthTitle: look.title,
    strengthDescription: look.description,
    strengthPhase: phase,
    duration: [minutes * 60],
    durationFormatted: `${minutes}m`,
    parts: () => parts.map((part, i) => partView(`${workout.id}_PART_${i}`, part, i, parts.length, look, around)),
  };
}

/**
 * The first match wins. The barbell warning comes before all else, even in the last part, and the
 * last part before quick or single exercises. The warm-up skips those two checks.
 */
function commentOf(exercises: readonly Entry[], index: number, count: number): string {
  if (exercises.some(({ exercise }) => exercise.needs.includes('BARBELL'))) return BARBELL_COMMENT;
  if (index === count - 1) return LAST_COMMENT;
  if (index > 0 && isQuick(exercises[0]!.exercise)) return QUICK_COMMENT;
  if (index > 0 && exercises.length === 1) return ALONE_COMMENT;
  // Index 4 has no text of its own and takes entry 2 again, index 5 takes entry 3.
  return PART_COMMENTS[index] ?? PART_COMMENTS[2 + (index % 2)]!;
}

/** The app knows the warm-up by the ending "PART_0". */
function partView(
  id: string,
  { sets, exercises, rest }: Part,
  index: number,
  count: number,
  look: Look,
  { noteOf }: StrengthSurroundings,
) {
  const entries = exercises.map((entry, i) =>
    exerciseView(`${id}_EXERCISE_${i}`, entry, sets, look, noteOf(entry.exercise.id)),
  );
  // The rest is added once at the end, however many sets there are, and a rest of zero adds
  // nothing.
  return {
    id,
    partSets: sets,
    partCoach: COACH,
    partComment: commentOf(exercises, index, count),
    exercises: rest
      ? [...entries, { id: `${id}_REST`, exerciseId: 'TIMED_REST', exerciseTitle: 'Rest', timer: rest }]
      : entries,
  };
}

function exerciseView(id: string, { exercise, amount, isHeavy }: Entry, sets: number, look: Look, note: string | null) {
  const isLoaded = hasWeight(exercise);
  // Sets don't differ: three sets of 10 give 10, 10, 10, sent both as texts and as numbers.
  const amounts = Array.from({ length: sets }, () => amount);
  // What is new in a heavy session begins lightly all the same.
  const { weight } = look === LOOKS.STRENGTH && !isHeavy ? LOOKS.ENDURANCE : look;
  // The first need stands for the whole exercise, so needs must hold at least one entry.
  return {
    id,
    exerciseId: exercise.id,
    exerciseTitle: exercise.title,
    exerciseRequires: exercise.needs[0]!,
    exerciseRequiresDisplay: equipmentNames(exercise.needs),
    exerciseIsUnilateral: exercise.perSide,
    exerciseDescription: exercise.description,
    exerciseTip: look.tip,
    exerciseWeight: isLoaded ? weight : '',
    exerciseVideo: EXERCISE_VIDEOS[exercise.id] ?? null,
    exerciseLottie: exercise.id,
    exerciseGrades: {
      gradeType: exercise.seconds ? ('SECONDS' as const) : ('REPS' as const),
      grades: amounts.map(String),
      gradesV2: amounts,
    },
    timer: null,
    note,
  };
}
