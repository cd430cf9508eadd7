import { type CalendarDay, weekdayOf } from '../../src/services/calendarDay.ts';
import type { RunnerContext } from '../context.ts';
import type { Level, PlannedDay, Reached, Recipe, StrengthAnswers, Terrain, Weekday, WeekKind } from '../plan/index.ts';
import { Refusal } from '../refusal.ts';
import { type Row, table } from '../store.ts';

/** One workout of a plan (its parent) or a one-off run without one. */
export interface Workout extends Row {
  runner: string;
  recipe: Recipe;
  /** Null until a one-off run has been given a day. */
  date: CalendarDay | null;
  /** Counts from 1; 0 outside a plan. */
  week: number;
  /** Where the plan first put it. */
  firstWeek: number;
  firstWeekday: Weekday;
  /** Another run than the plan has on this day, because of those around it. */
  isFitted?: boolean;
  completed: boolean;
  skipped: boolean;
  note?: string;
  /** 24-hour time. */
  time?: string | null;
  timeIsDefault?: boolean;
  speedTarget?: 'PACE' | 'RPE';
  /** When it was made or its target last switched: the watches get it after that. */
  changedAt?: number;
  warmedUp?: boolean;
  cooledDown?: boolean;
  /** Of a workout that was done before the plan changed: the answers that it was done under. */
  asDone?: { fiveKSeconds: number; toldFiveK?: number; terrain: Terrain; strength?: StrengthAnswers | null };
  oneOff?: { fiveKSeconds: number; focus: 'BALANCED' | 'ENDURANCE' | 'SPEED'; wasPlanned?: boolean };
  /** Its plan was started again since, and an activity tells of it. */
  wasRecorded?: boolean;
}

/** One week of a plan. */
export interface PlanWeek extends Row {
  runner: string;
  parent: string;
  index: number;
  monday: CalendarDay;
  kind: WeekKind;
  level: Level;
  skipped: boolean;
  /** A lock that doesn't follow from progress; only accounts made for it have one. */
  lock?: 'NOT_ACTIVE_WEEK' | 'LAST_WEEK_SKIPPED' | 'TIME_LIMIT_REACHED' | 'UNCOMPLETE_TIME_LIMIT_REACHED';
}

/** Kept with the exercise, so that the next session shows it again. */
interface ExerciseNote extends Row {
  note: string;
}

export const workouts = table<Workout>('workout_workouts');
export const weeks = table<PlanWeek>('workout_weeks');

/** What was done in plans that have been started again since: no plan shows it any more, but it was done. */
const formerWorkouts = table<Workout>('workout_former_workouts');

export function retireWorkout(context: RunnerContext, { id }: Workout) {
  const workout = workouts(context).get(id);
  if (workout?.completed) formerWorkouts(context).put(workout);
  workouts(context).remove(id);
}

/** For when its activity is no longer linked to it. */
export function noteRecorded(context: RunnerContext, id: string) {
  if (formerWorkouts(context).get(id)) formerWorkouts(context).change(id, { wasRecorded: true });
}

/** Everything that the runner has ever completed. */
export const completedWorkouts = (context: RunnerContext) =>
  [...workouts(context).ofRunner(context.runner), ...formerWorkouts(context).ofRunner(context.runner)].filter(
    ({ completed }) => completed,
  );

/** The same without the runs that no plan had asked for. */
export const completedInPlans = (context: RunnerContext) =>
  completedWorkouts(context).filter(({ oneOff }) => !oneOff || oneOff.wasPlanned);

export const exerciseNotes = table<ExerciseNote>('workout_exercise_notes');

export const weekId = (order: string, index: number) => `${order}_plan_week_${index}`;

const EASY_WEEKS: WeekKind[] = ['CUT_BACK', 'COMEBACK', 'RECOVERY'];

/** Where the weeks before this one have brought the runner. */
export function reachedBefore(planWeeks: readonly PlanWeek[], index: number): Reached | undefined {
  const level = planWeeks.find((week) => week.index === index - 1)?.level;
  const easy = planWeeks.filter((week) => week.index < index && EASY_WEEKS.includes(week.kind));
  const restedIn = easy.length > 0 ? Math.max(...easy.map((week) => week.index)) : undefined;
  return level && { ...level, week: index - 1, restedIn };
}

export const isOneOff = (id: string) => id.toLowerCase().includes('instant');

const kindOf = (recipe: Recipe) => (recipe.type === 'RUN' ? recipe.run : recipe.type);

/** The count runs through the whole order and never starts again, so a new workout has a new id. */
export function plannedWorkout(runner: string, order: string, week: number, count: number, day: PlannedDay): Workout {
  return {
    id: `${weekId(order, week)}_${kindOf(day.recipe)}_${count}`,
    runner,
    parent: order,
    recipe: day.recipe,
    date: day.date,
    week,
    firstWeek: week,
    firstWeekday: day.weekday,
    completed: false,
    skipped: false,
  };
}

export const isWorkout = ({ recipe }: Workout) => recipe.type !== 'REST';

/** The runner's own workout; nobody else's can be read or changed. */
export function ownWorkout(context: RunnerContext, id: string): Readonly<Workout> {
  const workout = workouts(context).get(id);
  if (workout?.runner !== context.runner) throw new Refusal(`No workout "${id}"`);
  return workout;
}

export const isOpen = ({ completed, skipped }: Workout) => !completed && !skipped;

export const weekdayOfWorkout = ({ date, firstWeekday }: Workout): Weekday => (date ? weekdayOf(date) : firstWeekday);
