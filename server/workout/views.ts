/*
 * Builds what is shown of a single workout, whatever its kind. viewOf is the way in: it answers
 * rest days at once, lays the values kept in asDone over the present surroundings, and joins the
 * common fields with those of a run, a strength session or a class. Steps, routines and linked
 * activities are handed over as functions, so their work is done only when somebody asks for them.
 * What a view needs besides the workout and the fixed tables comes in through the surroundings.
 */
import type { Coach, RunType } from '../../src/api/enums.ts';
import type { Objects } from '../../src/api/generated/resolvers.ts';
import {
  asWritten,
  believedFiveK,
  durationRangeText,
  effortOfRun,
  lengthText,
  paceSecondsPerKm,
  runComment,
  runDescription,
  runDuration,
  runLength,
  runName,
  type RunRecipe,
  runTitle,
  type StepSettings,
  stepsOf,
  type Terrain,
  type VideoRecipe,
  WEEKDAYS,
  withWalks,
} from '../plan/index.ts';
import type { Rows } from '../schema.ts';
import { CLASS_SECONDS, CLASSES, classOfTurn } from './classes.ts';
import { exerciseById } from './exercises.ts';
import { routineOf } from './routines.ts';
import { strengthFields, type StrengthSurroundings } from './strengthView.ts';
import { isOneOff, weekdayOfWorkout, type Workout } from './workouts.ts';

type Lock = { isLocked: boolean; lockedType: 'NOT_LOCKED'; unlockedInDays: null } | Objects<Rows>['LockedV3'];

/** All that a workout's look depends on besides its own row. */
export interface Surroundings extends StrengthSurroundings {
  /**
   * Surface and 5 km time are left out because runFields sets them itself, differently for
   * outdoors and treadmill.
   */
  steps: Omit<StepSettings, 'surface' | 'fiveKSeconds'>;
  terrain: Terrain;
  /** Nobody can tell how long the plan's race will take. */
  isRaceOpen?: boolean;
  /** Of the world, as its runner reaches it. */
  address: string;
  /**
   * In seconds. For a workout with asDone, viewOf puts a function in its place that gives the kept
   * time.
   */
  fiveKSeconds(workout: Workout): number;
  /** The time that was really run, where the other one is only expected. */
  toldFiveK?: number;
  /** Over 5 km. A belt can throw somebody who has mistyped their time. */
  fastestOnTreadmill: number;
  lockOf(workout: Workout): Lock;
  linkedTo(workout: Workout): Rows['Activity'][];
  /** When each connected watch received the workout. */
  watches(workout: Workout): Partial<Record<'garminUpdatedAt' | 'corosUpdatedAt' | 'suuntoUpdatedAt', string>>;
}

/**
 * Makes the type name and the id certain, so that the members of WorkoutView can be told apart by
 * __typename.
 */
type View<Name extends keyof Objects<Rows>> = Objects<Rows>[Name] & { __typename: Name; id: string };

export type RunView = View<'Day'>;
export type WorkoutView = RunView | View<'DayStrength'> | View<'DayMobility'> | View<'DayPilates'> | View<'Rest'>;

/**
 * Run types that are missing here fall to KIRU in runFields, and one-off runs never get as far as
 * this table.
 */
const COACHES: Partial<Record<RunType, Coach>> = {
  LONG_RUN: 'ZUVO',
  INTERVALS: 'SANVE',
  HILLS: 'MIRTO',
  TEMPO: 'VOREL',
  RACE: 'ZUVO',
};

/** Its stream has gone, so that the app can be seen without it. */
const BROKEN_CLASS = 'Strong Hips';

/** Steps are the bulk of a plan and most screens don't ask for them. */
function once<T>(work: () => T): () => T {
  // Only a result other than null or undefined is kept; after one of those, or after an error, the
  // next call does the work again.
  let value: T | undefined;
  return () => (value ??= work());
}

export function viewOf(workout: Workout, present: Surroundings): WorkoutView {
  const { recipe, id, asDone } = workout;
  if (recipe.type === 'REST') return { __typename: 'Rest', id };
  // What asDone holds wins over the present, so those values stay as they were when the runner's
  // own change later. The 5 km time is wrapped last, because the spread has just put a plain
  // number where a function is expected.
  const around = asDone ? { ...present, ...asDone, fiveKSeconds: () => asDone.fiveKSeconds } : present;
  const common = commonFields(workout, around);
  if (recipe.type === 'RUN') return { ...common, ...runFields(workout, recipe, around) };
  if (recipe.type === 'STRENGTH') return { ...common, ...strengthFields(workout, around) };
  return { ...common, ...classFields(recipe, around) };
}

/**
 * Each kind of view keeps its title under another name, and a rest day has none. Only null and
 * undefined are passed over, so an empty title would be returned as it is.
 */
export function titleOf(day: object): string {
  const { workoutName, strengthTitle, mobilityTitle, pilatesTitle } = day as Record<string, string | undefined>;
  return workoutName ?? strengthTitle ?? mobilityTitle ?? pilatesTitle ?? 'Rest';
}

function commonFields(workout: Workout, around: Surroundings) {
  const { id, date, week, firstWeek, firstWeekday, completed, skipped, note, time } = workout;
  // A week of 0 goes out as null. Without a time there is nothing that could be a default, so that
  // field is then null and not false.
  return {
    id,
    day: WEEKDAYS[weekdayOfWorkout(workout)],
    originalDay: WEEKDAYS[firstWeekday],
    weekIndex: week || null,
    originalWeekIndex: firstWeek || null,
    date,
    scheduleDate: date,
    scheduled24HourTime: time ?? null,
    scheduledTimeIsDefault: time ? Boolean(workout.timeIsDefault) : null,
    completed,
    skipped,
    note: note ?? null,
    isInstant: isOneOff(id),
    lockedV3: around.lockOf(workout),
    linkedActivitiesV2: () => around.linkedTo(workout),
  };
}

function runFields(workout: Workout, planned: RunRecipe, around: Surroundings) {
  const { id, speedTarget } = workout;
  const { unit } = around.steps;
  const fiveKSeconds = believedFiveK(around.fiveKSeconds(workout));
  // From here on the recipe with its walks is used, not the planned one, so that length, duration,
  // texts and steps describe the same run.
  const recipe = withWalks(planned, fiveKSeconds, around.toldFiveK);
  // Nobody holds an even pace on hills. For a long run it is a proposal: the steps change once the runner takes it.
  const isHilly = around.terrain === 'HILLY';
  const isRace = effortOfRun(recipe.run) === 'RACE';
  const preferredSpeedTarget = recipe.run === 'LONG_RUN' && isHilly ? ('RPE' as const) : null;
  // Only a race on hills trades pace for words, and a target set for this very workout still wins
  // below. The settings are copied there, as the surroundings aren't this workout's to change.
  const goesByEffort = isHilly && isRace && around.steps.speedTarget === 'PACE';
  const steps = { ...around.steps, speedTarget: speedTarget ?? (goesByEffort ? 'WORDS' : around.steps.speedTarget) };
  const length = runLength(recipe, unit);
  // The recipe passes through asWritten first, so that the time belongs to the length shown in the
  // runner's unit. An open race gets null, and its formatted duration then stays null too.
  const duration =
    isRace && around.isRaceOpen ? null : runDuration(asWritten(recipe, unit), fiveKSeconds, around.terrain);
  const comment = runComment(recipe, workout.week, workout.firstWeekday, around.terrain);

  const surface = (name: 'OUTDOOR' | 'TREADMILL') => {
    const prefix = `${id}_${name.toLowerCase()}`;
    // The larger time is the slower one: with a limit of 1200 seconds, a runner of 1080 gets
    // treadmill steps for 1200, while one of 1500 keeps 1500.
    const fiveK = name === 'TREADMILL' ? Math.max(around.fastestOnTreadmill, fiveKSeconds) : fiveKSeconds;
    return once(() => {
      const stepsV2 = stepsOf(recipe, { ...steps, surface: name, fiveKSeconds: fiveK }, prefix);
      // The assumed speed is in metres per second: an easy pace of 400 seconds per km gives 2.5.
      return {
        id: prefix,
        description: stepsV2.map(({ description }) => description).join('\n'),
        comment,
        stepsV2,
        assumedSpeedAfterWorkoutComplete: 1000 / paceSecondsPerKm(fiveK, 'EASY'),
      };
    });
  };

  // Shared with stepsV2 below: whichever is asked for first does the work, and the other takes the
  // same result.
  const outdoor = surface('OUTDOOR');

  return {
    __typename: 'Day' as const,
    runType: recipe.run,
    runTitle: runTitle(recipe, unit),
    workoutName: runName(recipe, unit),
    description: runDescription(recipe, unit),
    comment,
    // The head coach proposes all one-off runs.
    coach: workout.oneOff ? ('ZUVO' as const) : (COACHES[recipe.run] ?? ('KIRU' as const)),
    article: null,
    focusType: workout.oneOff?.focus ?? null,
    terrain: around.terrain,
    watchScheduleDate: workout.date,
    distance: length,
    distanceFormatted: lengthText(length, unit),
    duration,
    durationFormatted: duration && durationRangeText(duration),
    outdoor,
    stepsV2: () => outdoor().stepsV2,
    treadmill: surface('TREADMILL'),
    warmUpRoutine: () => routineOf(workout, 'WARM_UP', around.isCareful),
    coolDownRoutine: () => routineOf(workout, 'COOL_DOWN', around.isCareful),
    preferredSpeedTarget,
    speedTargetOverride: speedTarget ?? null,
    currentEst5kTimeInSecs: Math.round(fiveKSeconds),
    linkedActivities: () => around.linkedTo(workout).map((activity) => activity.id),
    ...around.watches(workout),
  };
}

function classFields({ type, turn }: VideoRecipe, { address, isCareful }: Surroundings) {
  const index = classOfTurn(type, turn, isCareful);
  const { title, exercises } = CLASSES[type][index]!;
  // Video ids count from 1, so the mobility class at index 0 has the id kv-mobility-1.
  const videoId = `kv-${type.toLowerCase()}-${index + 1}`;
  const common = {
    sessionLevel: 'All levels',
    coach: 'LUMA' as const,
    comment: 'Follow along at your own pace and leave out what hurts.',
    duration: [CLASS_SECONDS],
    durationFormatted: `${CLASS_SECONDS / 60}m`,
    videoId,
    videoPath: `${address}/videos/${title === BROKEN_CLASS ? 'gone' : videoId}.m3u8`,
    // Not every class is on the video-sharing service.
    youtubeId: index === 0 ? `kelvo-${type.toLowerCase()}` : null,
  };
  const all = exercises.map(exerciseById);
  const names = all.map((exercise) => exercise.title.toLowerCase());
  const sides = all.some(({ perSide }) => perSide) ? ' Where there are two sides, change after half a minute.' : '';
  // The last name is joined with "and", the others with commas, so a class needs at least two
  // exercises for the sentence to read well.
  const description = `Six rounds, a minute each: ${names.slice(0, -1).join(', ')} and ${names.at(-1)}.${sides}`;
  // titleOf looks for these two title names, so they have to change together.
  return type === 'MOBILITY'
    ? { ...common, __typename: 'DayMobility' as const, mobilityTitle: title, mobilityDescription: description }
    : { ...common, __typename: 'DayPilates' as const, pilatesTitle: title, pilatesDescription: description };
}
