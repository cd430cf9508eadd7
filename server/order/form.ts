import { addDays, type CalendarDay, daysBetween, mondayOf, utcDayOf } from '../../src/services/calendarDay.ts';
import { isPossibleTime } from '../../src/text/constants/raceTimes.ts';
import { dayIn, profileOf, todayOf } from '../account/profiles.ts';
import { activitiesOf, type Activity, isRun } from '../activity/activities.ts';
import { activitiesOfWorkout } from '../activity/links.ts';
import { courseOf, secondsOver } from '../activity/raceTime.ts';
import type { RunnerContext } from '../context.ts';
import {
  ASSUMED_FIVE_K,
  effortOfRun,
  fiveKSecondsAfter,
  isPossibleRaceTime,
  MOST_WEEKS_LOST,
  type PlanAnswers,
  type RaceResult,
  scaleRaceTime,
  slowerAfterBreak,
} from '../plan/index.ts';
import { isWorkout, weeks, workouts } from '../workout/workouts.ts';
import { beginOf, type Break, breaksIn } from './comeback.ts';
import { runsThatCount } from './habits.ts';
import { activeOrder, latestAnswers, type Order, orders, planAnswers } from './orders.ts';

/** The runner's 5 km time in a week of the plan. Since it was told, training has made it fall, and breaks have made it rise. */
export function fiveKInWeek(context: RunnerContext, order: Order, answers: PlanAnswers, week: number): number {
  const missed = missedWeeks(context, order).filter((index) => index >= order.timedInWeek && index < week);
  const { lost, madeUp } = weeksLost(context, order, week);
  const gained = Math.max(0, week - order.timedInWeek - missed.length - madeUp);
  return fiveKSecondsAfter(answers, gained) * slowerAfterBreak(lost);
}

/** Each week of training makes up for one that was lost in a break, and only then do runners get faster than before. */
function weeksLost(context: RunnerContext, order: Order, week: number): Record<'lost' | 'madeUp', number> {
  const form = { lost: 0, madeUp: 0 };
  const planWeeks = weeks(context).ofParent(order.id);
  const monday = planWeeks.find(({ index }) => index === week)?.monday;
  if (!monday) return form;
  const missed = missedWeeks(context, order);
  const trained = planWeeks.filter(({ index }) => index < week && !missed.includes(index));
  const train = (from: CalendarDay, to: CalendarDay) => {
    const between = trained.filter((each) => each.monday >= mondayOf(from) && each.monday < mondayOf(to));
    const count = Math.min(form.lost, between.length);
    form.lost -= count;
    form.madeUp += count;
  };

  const sunday = addDays(monday, 6);
  let back = monday;
  for (const { since, until } of breaksSinceTold(context, order)) {
    if (since > sunday) break;
    train(back, since);
    const weeksOff = Math.floor(daysBetween(since, until < sunday ? until : sunday) / 7);
    form.lost = Math.min(MOST_WEEKS_LOST, form.lost + weeksOff);
    back = until;
  }
  train(back, monday);
  return form;
}

/** The breaks since the runner told how fast they are; the last may not be over yet. */
function breaksSinceTold(context: RunnerContext, order: Order): Break[] {
  const { createdOn, offersSince, longestTold, comeback } = order;
  const today = todayOf(context);
  const timedOn = dayIn(profileOf(context).timeZone, Math.max(createdOn, offersSince?.newPaces ?? 0));
  return context.store.compute(`breaks ${order.id} ${timedOn} ${today}`, () => {
    // Whoever then told that they run as much as ever was never away.
    const since = longestTold && !comeback && longestTold.on > timedOn ? longestTold.on : timedOn;
    const begin = beginOf(order);
    const days = [begin > since ? begin : since, ...runsThatCount(context, order.id).map(({ day }) => day)];
    const known = days.filter((day) => day >= since && day < today).toSorted((a, b) => a.localeCompare(b));
    // A race costs rest, and no form.
    const raced = comeback?.reached.hasRaced && comeback.since;
    return breaksIn([...known, today]).filter((each) => each.since !== raced);
  });
}

const dayOf = ({ createdOn, tzOffset }: Activity) => utcDayOf(createdOn + tzOffset);

/** Nobody gets faster by weeks in which they didn't train, with the plan or without, nor by the easy ones after a break. */
function missedWeeks(context: RunnerContext, { id }: Order): number[] {
  const today = todayOf(context);
  return context.store.compute(`missed ${id} ${today}`, () => {
    const done = workouts(context)
      .ofParent(id)
      .filter((workout) => isWorkout(workout) && workout.completed);
    const trained = new Set(done.map(({ week }) => week));
    const mondays = new Set(activitiesOf(context).filter(isRun).map(dayOf).map(mondayOf));
    return weeks(context)
      .ofParent(id)
      .filter(({ index, monday, skipped, kind }) => {
        const isOver = skipped || addDays(monday, 7) <= today;
        return kind === 'COMEBACK' || (isOver && !trained.has(index) && !mondays.has(monday));
      })
      .map(({ index }) => index);
  });
}

/** The race at the end of the plan, if it was recorded: with the plan's workout, or by itself on the same day. */
export function raceResultOf(context: RunnerContext, { id }: Order): RaceResult | undefined {
  for (const { id: workout, recipe, completed, date } of workouts(context).ofParent(id)) {
    if (!completed || recipe.type !== 'RUN' || effortOfRun(recipe.run) !== 'RACE') continue;
    const { km } = recipe;
    const ofThatDay = activitiesOf(context).filter((activity) => dayOf(activity) === date);
    const times = [...activitiesOfWorkout(context, workout), ...ofThatDay]
      .filter(isRun)
      .map((run) => secondsOver(context, run, courseOf(km)))
      .filter((seconds) => seconds !== undefined && isPossibleTime(km, seconds));
    // The way home may be as long as the race.
    if (times.length > 0) return { km, seconds: Math.min(...times.map(Number)) };
  }
  return undefined;
}

/** How much faster than in the plan's race time somebody may have become, unseen: it is also how fast they sprint. */
const ABOVE_TOLD = 1.25;
/** Nobody runs all that they record at less than half the speed of their races. */
const ABOVE_RECORDED = 2;
const RUNS_THAT_TELL = 5;
/** So many recorded runs may be wrong: positions that jumped, a way home by car. */
const WRONG_RUNS = 2;

/** Most of what somebody records is easy running: so much faster are they over 5 km. */
const ABOVE_EASY = 1.3;

/**
 * The fastest time over 5 km on which a treadmill's speeds are built: one that was mistyped, in the plan or for a one-off
 * run, would drive the belt faster than its runner can run.
 */
export function fastestOnTreadmill(context: RunnerContext): number {
  return context.store.compute(`fastest ${context.runner} ${todayOf(context)}`, () => {
    const recorded = recordedFiveK(context);
    const told = toldPlan(context)?.fiveKSeconds;
    // A stranger starts at a jog, and can make it faster.
    if (!told) return recorded ? recorded / ABOVE_EASY : ASSUMED_FIVE_K;
    return Math.max((recorded ?? 0) / ABOVE_RECORDED, Math.min(told, recorded ?? told) / ABOVE_TOLD);
  });
}

/** The present plan, else the last one, if its race time can be true. */
function toldPlan(context: RunnerContext): PlanAnswers | undefined {
  const former = orders(context)
    .ofRunner(context.runner)
    .filter(({ hasPlan }) => hasPlan);
  const order = activeOrder(context) ?? former.toSorted((a, b) => b.createdOn - a.createdOn)[0];
  if (!order) return undefined;
  const answers = latestAnswers(order);
  return isPossibleRaceTime(answers.raceTime, answers.raceTimeType) ? planAnswers({ ...order, answers }) : undefined;
}

/** By the fastest stretches of the runner's own recordings; what was entered by hand may be mistyped, too. */
function recordedFiveK(context: RunnerContext): number | undefined {
  const fastest = activitiesOf(context)
    .filter((run) => isRun(run) && run.recordType !== 'MANUAL' && run.fastestTimes.length > 0)
    .map(({ fastestTimes }) =>
      Math.min(...fastestTimes.map(({ time, distance }) => scaleRaceTime(time / 1000, distance / 1000, 5))),
    );
  return fastest.length < RUNS_THAT_TELL ? undefined : fastest.sort((a, b) => a - b)[WRONG_RUNS];
}
