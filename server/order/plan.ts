import type { Ability, Coach, RunType } from '../../src/api/enums.ts';
import type { Objects } from '../../src/api/generated/resolvers.ts';
import { addDays, type CalendarDay } from '../../src/services/calendarDay.ts';
import { profileOf, todayOf } from '../account/profiles.ts';
import type { RunnerContext } from '../context.ts';
import {
  allowedAbilities,
  allowedStartDates,
  allowedWeeks,
  ASSUMED_WEEK,
  canForetell,
  CAREFUL_ADVICE,
  clockText,
  defaultMileages,
  effortOfRun,
  ESTIMATE_DISTANCES,
  type EstimateKey,
  estimatesFor,
  expectedSeconds,
  fiveKSecondsAfter,
  HELD_WEEK,
  inPlanUnit,
  isSameDistance,
  lengthText,
  type PlanAnswers,
  type RaceResult,
  type Range,
  type Reached,
  RUN_INTRODUCTIONS,
  type RunKind,
  runLength,
  shortestStart,
  UNREADY_WELCOME,
  WALKING_END,
  WEEK_AGAIN,
  weekComment,
  weekCountOf,
  weekTitle,
} from '../plan/index.ts';
import type { Rows } from '../schema.ts';
import { lockOf, type Progress, progressOf } from '../workout/progress.ts';
import { strengthSessions, type StrengthSurroundings } from '../workout/strengthView.ts';
import { type RunView, viewOf, type WorkoutView } from '../workout/views.ts';
import { isOneOff, isWorkout, type PlanWeek, weeks, type Workout, workouts } from '../workout/workouts.ts';
import { planById } from './catalogue.ts';
import { reachedIn } from './comeback.ts';
import { fiveKInWeek, raceResultOf } from './form.ts';
import { weeksDone } from './habits.ts';
import {
  activeOrder,
  cataloguePlanOf,
  engineVersionOf,
  NEWEST_ENGINE,
  type Order,
  orders,
  planAnswers,
} from './orders.ts';
import { isReady, longestOf, raceTimesOf } from './readiness.ts';
import { OPEN, ownSurroundings } from './surroundings.ts';

type WeekView = Omit<Objects<Rows>['Week'], 'days'> & { id: string; days: WorkoutView[] };
type PlanView = Omit<Objects<Rows>['Plan'], 'weeks'> & { weeks: WeekView[]; completed: boolean };

const PREDICTED = ['EIGHT_WEEK_5K_IMPROVEMENT', 'TEN_WEEK_10K_IMPROVEMENT', 'TWELVE_WEEK_HALF', 'SIXTEEN_WEEK_FULL'];
const FAST: RunKind[] = ['INTERVALS', 'TEMPO', 'HILLS'];
const COACHES: Coach[] = ['ZUVO', 'SANVE', 'PARDEN'];

interface Loaded {
  planWeeks: readonly PlanWeek[];
  ofWeek(index: number): Workout[];
  progress: Progress;
}

function load(context: RunnerContext, order: Order): Loaded {
  const planWeeks = weeks(context)
    .ofParent(order.id)
    .toSorted((a, b) => a.index - b.index);
  const planUnit = order.answers.baseUOM ?? profileOf(context).unitOfMeasurementV2 ?? 'KILOMETERS';
  const rounded = (workout: Workout): Workout =>
    workout.recipe.type === 'RUN' ? { ...workout, recipe: inPlanUnit(workout.recipe, planUnit) } : workout;
  const byWeek = Map.groupBy(workouts(context).ofParent(order.id).map(rounded), ({ week }) => week);
  const ofWeek = (index: number) =>
    (byWeek.get(index) ?? []).toSorted((a, b) => (a.date ?? '').localeCompare(b.date ?? ''));
  return { planWeeks, ofWeek, progress: progressOf(planWeeks, ofWeek, todayOf(context)) };
}

/** The plan as screens see it. Some ask for it every second, so it is kept until anything changes. */
export function planOf(context: RunnerContext, order: Order): PlanView | null {
  if (!order.hasPlan) return null;
  return context.store.compute(`plan ${order.id} ${todayOf(context)}`, () => computePlan(context, order));
}

function computePlan(context: RunnerContext, order: Order): PlanView {
  const answers = planAnswers(order);
  const { planWeeks, ofWeek, progress } = load(context, order);
  const { strength, isCareful } = answers;
  const all = planWeeks.flatMap(({ index }) => ofWeek(index));
  const sessions = strengthSessions(all, { strength, isCareful, today: todayOf(context) });
  const lastFiveK = fiveKInWeek(context, order, answers, planWeeks.length);
  const race = progress.isFinished ? raceResultOf(context, order) : undefined;
  const kinds = new Set(all.map(({ recipe }) => recipe.type === 'RUN' && recipe.run));
  const { name } = profileOf(context);
  const ready = isReady(context, order);
  const usual = ready ? 'Take it one week at a time, and tell us when life gets in the way.' : UNREADY_WELCOME;
  const welcome = isCareful ? CAREFUL_ADVICE : usual;
  const introduction = `Welcome to your plan, ${name}. ${welcome}`;
  return {
    id: `${order.id}_plan`,
    completed: progress.isFinished,
    activeWeekIndex: progress.active,
    weeks: planWeeks.map((week) =>
      weekView(context, order, answers, week, ofWeek(week.index), progress, sessions, race),
    ),
    coaches: COACHES,
    introComment: introduction,
    introComments: [
      { coach: 'ZUVO', comment: introduction },
      {
        coach: 'SANVE',
        comment: FAST.some((kind) => kinds.has(kind))
          ? 'The fast runs are short on purpose. Run them evenly and you will surprise yourself.'
          : 'Your runs are slow on purpose. Hold back, and you will surprise yourself.',
      },
    ],
    workoutIntroComments: [...kinds].filter((kind): kind is RunKind => kind !== false).map(introductionOf),
    estimatedRaceTimes:
      answers.raceKm > 0 && !race ? (raceTimesOf(context, order, lastFiveK) ?? []).toReversed().map(clockText) : [],
    finishingAbilityV2: finishingAbility(context, order),
    predictedPlanTimes: progress.isFinished ? predictions(context, order, lastFiveK, race) : null,
    availableSpeedUOMs: ['OUTDOOR', 'TREADMILL', 'RPE'],
    pdfTemplate: null,
  };
}

/** The same words in every plan: the app keeps one text for each kind of run. */
const introductionOf = (kind: RunKind) => ({ key: kind satisfies RunType, value: RUN_INTRODUCTIONS[kind] });

/** What the runner can do at the end of the plan. */
function finishingAbility(context: RunnerContext, order: Order): Ability {
  const { ability } = planAnswers(order);
  const isNew = ability === 'NEW_TO_RUNNING' || ability === 'RETURNING_TO_RUNNING';
  return isNew && !endsWalking(context, order) ? 'BEGINNER' : ability;
}

function predictions(context: RunnerContext, order: Order, fiveK: number, race?: RaceResult) {
  const next = { ...planAnswers(order), ability: finishingAbility(context, order), fiveKSeconds: fiveK };
  const longestKm = longestOf(context, order);
  return [
    ...PREDICTED.map((id) => {
      const { planLength, raceDistance } = planById(id)!;
      const training = fiveKSecondsAfter(next, planLength - 1) / fiveK;
      const isPossible = longestKm >= shortestStart(raceDistance, planLength);
      return { key: id, value: isPossible ? clockText(expectedSeconds(raceDistance, fiveK, race) * training) : null };
    }),
    { key: 'assumptions', value: 'and that you do most of the workouts of your next plan.' },
  ];
}

function weekView(
  context: RunnerContext,
  order: Order,
  answers: PlanAnswers,
  week: PlanWeek,
  all: Workout[],
  progress: Progress,
  sessions: StrengthSurroundings['sessions'],
  race?: RaceResult,
): WeekView {
  const fiveK = fiveKInWeek(context, order, answers, week.index);
  const lock = lockOf(week, progress.active, todayOf(context));
  const isRaceOpen = !raceTimesOf(context, order, fiveK);
  const around = {
    ...ownSurroundings(context),
    terrain: answers.terrain,
    isRaceOpen,
    sessions,
    isCareful: answers.isCareful,
    fiveKSeconds: () => fiveK,
    toldFiveK: answers.fiveKSeconds,
    lockOf: () => lock,
  };
  const { unit } = around.steps;
  const length = ({ recipe }: Workout) => (recipe.type === 'RUN' ? runLength(recipe, unit) : 0);
  const totalDistance = all.reduce((sum, workout) => sum + length(workout), 0);
  const isNow = week.index - 1 === progress.active;
  const isLast = week.index === progress.isComplete.length;
  const ready = !!race || isReady(context, order);
  const canTell = (key: EstimateKey) => {
    const km = ESTIMATE_DISTANCES[key];
    if (race || isShort(key)) return true;
    return isSameDistance(km, answers.raceKm) ? !isRaceOpen : ready || canForetell(longestOf(context, order), km);
  };
  const estimates = estimatesFor(fiveK, isNow ? race : undefined)
    .filter(({ key }) => canTell(key))
    .map(({ key, secs }) => ({ key, secs, display: clockText(secs) }));
  /** Whoever is promised no time has no pace to hold in the race, nor to practise for it. */
  const byFeel = (workout: Workout): Workout => {
    const { recipe, completed } = workout;
    if (ready || recipe.type !== 'RUN') return workout;
    if (effortOfRun(recipe.run) === 'RACE') return { ...workout, recipe: { ...recipe, byFeel: true } };
    return completed ? workout : { ...workout, recipe: { ...recipe, marathonKm: undefined } };
  };
  const comment = () => {
    if (answers.isCareful && week.index === 1) return CAREFUL_ADVICE;
    if (isLast && endsWalking(context, order)) return WALKING_END;
    if (comesAgain(context, order, week.index)) return WEEK_AGAIN;
    const recipes = all.map(({ recipe }) => recipe);
    const ofDistances = isNow && distancesComment(context, order, answers, week);
    return ofDistances || weekComment(week.kind, week.index, recipes, ready);
  };
  return {
    id: week.id,
    weekIndex: week.index,
    title: weekTitle(week.index),
    completed: progress.isComplete[week.index - 1] ?? false,
    skipped: week.skipped,
    lockedV3: lock,
    days: all.map((workout) => viewOf(byFeel(workout), around)),
    totalDistance,
    totalDistanceFormatted: lengthText(totalDistance, unit),
    kelvoScore: scoreOf(all, length),
    weeklyComment: comment(),
    weeklyCommentCoach: COACHES[week.index % 2],
    weeklyArticle: null,
    estCurrentRaceTimes: estimates.filter((estimate) =>
      isOlderKey(estimate.key),
    ) as Objects<Rows>['EstimatedRaceTime'][],
    estCurrentRaceTimesV2: estimates,
    // Older engines leave it to the app to ask.
    allowedUpdates: () =>
      parseInt(engineVersionOf(order), 10) < NEWEST_ENGINE
        ? null
        : allowedUpdates(answers, reachedIn(context, order, week.index), week),
  };
}

/** All paces follow from these, whatever the race. */
const isShort = (key: string) => key === 'MILE' || key === 'FIVE_K';
const isOlderKey = (key: string) => ['FIVE_K', 'TEN_K', 'HALF'].includes(key);

/** 700 points for the workouts, 300 for the distance; none before the first workout. */
function scoreOf(all: Workout[], length: (workout: Workout) => number): number | null {
  const planned = all.filter(isWorkout);
  const done = planned.filter(({ completed }) => completed);
  if (done.length === 0) return null;
  const distance = (list: Workout[]) => list.reduce((sum, workout) => sum + length(workout), 0);
  const share = distance(planned) > 0 ? distance(done) / distance(planned) : 1;
  return (700 * done.length) / planned.length + 300 * share;
}

function allowedUpdates(
  answers: PlanAnswers,
  reached: Reached | undefined,
  { index, level }: PlanWeek,
): Objects<Rows>['AllowedUpdates'] {
  const { startDate, endDate, firstWeek } = answers;
  // On the way a runner may say that they run any less than the plan has come to; what they began with is long ago.
  const isOnTheWay = index > firstWeek;
  const weeklyKm = isOnTheWay ? level.longKm + level.otherKm : answers.weeklyKm;
  const longestKm = isOnTheWay ? level.longKm : answers.longestKm;
  const rangeAround = (range: Range<number> & { default: number }, km: number | null) => ({
    min: isOnTheWay ? 0 : range.min,
    max: Math.max(range.max, isOnTheWay ? 2 * km! : 0),
    default: isOnTheWay ? Math.round(km!) : (km ?? range.default),
  });
  const { totalWeekly, longRun } = defaultMileages(answers, weekCountOf(answers));
  const { min, max } = allowedWeeks({ ...answers, reached });
  // After a break the weeks may no longer do, but nobody has to give up the race for that.
  const planLength = { min: Math.min(min, weekCountOf(answers)), max };
  return {
    currentWeeklyMileage: rangeAround(totalWeekly, weeklyKm),
    currentLongestRun: rangeAround(longRun, longestKm),
    planLength,
    planStartDate: allowedStartDates({ ...answers, reached }, endDate),
    goalRaceDate: {
      min: addDays(startDate, 7 * (planLength.min - 1)),
      max: addDays(startDate, 7 * planLength.max - 1),
    },
    // A level that allows fewer runs stays open: the app asks for a new number of them.
    runningAbility: allowedAbilities(
      { ...answers, runsPerWeek: Math.min(answers.runsPerWeek, 4) },
      weekCountOf(answers),
    ),
    terrain: ['FLAT', 'ROLLING', 'MODERATE', 'HILLY'],
  };
}

/** The present week's words where it rests on what we assume of the runner, or on what they seem to have run. */
function distancesComment(
  context: RunnerContext,
  { id, standing }: Order,
  { couchToFiveK, returns, recovers, longestKm, firstWeek }: PlanAnswers,
  { index, kind }: PlanWeek,
): string | undefined {
  if (couchToFiveK || returns || recovers || kind !== 'BUILD') return undefined;
  if (index === firstWeek) return longestKm === null ? ASSUMED_WEEK : undefined;
  const isHeld = standing?.planned && standing.week === index - 1 && standing.longKm < 0.9 * standing.planned.longKm;
  return isHeld && !weeksDone(context, id)[index - 2]!.hasLong ? HELD_WEEK : undefined;
}

/** A plan of walk-runs whose last day came before its runner could leave the walks out. */
function endsWalking(context: RunnerContext, order: Order): boolean {
  const { couchToFiveK } = planAnswers(order);
  const last = workouts(context)
    .ofParent(order.id)
    .filter(({ recipe }) => recipe.type === 'RUN')
    .toSorted((a, b) => a.firstWeek - b.firstWeek)
    .at(-1)?.recipe;
  return couchToFiveK && last?.type === 'RUN' && (last.walkRun?.repeats ?? 1) > 1;
}

/** Whether a week still has the walk-runs of the one before, since too few of them were done. */
function comesAgain(context: RunnerContext, order: Order, week: number): boolean {
  if (!order.repeatedWeeks) return false;
  const runs = workouts(context).ofParent(order.id);
  const runSecondsIn = (index: number) =>
    runs.flatMap(({ firstWeek, recipe }) =>
      recipe.type === 'RUN' && firstWeek === index ? (recipe.walkRun?.runSeconds ?? []) : [],
    )[0];
  const seconds = runSecondsIn(week);
  return seconds !== undefined && seconds === runSecondsIn(week - 1);
}

export const isFinished = (context: RunnerContext, order: Order) =>
  order.hasPlan && load(context, order).progress.isFinished;

/** The last days of all plans that the runner has followed to the end. */
export const finishedPlans = (context: RunnerContext, all: readonly Order[]): CalendarDay[] =>
  all.flatMap((order) => {
    const isDone = isFinished(context, order) && !endsWalking(context, order);
    const last = isDone ? [planAnswers(order).endDate] : [];
    return [...new Set([...(order.finishedBefore ?? []), ...last])];
  });

/** A workout with the week and the plan around it. */
export function workoutPlace(context: RunnerContext, id: string | null) {
  const workout = id ? workouts(context).get(id) : undefined;
  if (workout?.runner !== context.runner) return null;
  const runType = workout.recipe.type === 'RUN' ? workout.recipe.run : null;
  if (isOneOff(workout.id)) return { day: oneOffView(context, workout), runType };

  const order = orders(context).get(workout.parent!)!;
  const week = planOf(context, order)?.weeks[workout.week - 1];
  const day = week?.days.find((each) => each.id === workout.id);
  if (!week || !day || day.__typename === 'Rest') return null;
  const catalogued = cataloguePlanOf(order);
  return {
    day,
    runType,
    weekIndex: workout.week,
    weekTitle: week.title,
    plan: {
      id: `${order.id}_details`,
      planLength: catalogued?.planLength,
      shortPlanName: order.customPlanName ?? catalogued?.shortPlanName,
    },
  };
}

function isCareful(context: RunnerContext): boolean {
  const order = activeOrder(context);
  return !!order && planAnswers(order).isCareful;
}

export function oneOffView(context: RunnerContext, workout: Workout) {
  const around = { ...ownSurroundings(context), isCareful: isCareful(context) };
  return { ...(viewOf(workout, around) as RunView), lockedV2: OPEN };
}
