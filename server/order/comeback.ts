import { addDays, type CalendarDay, daysBetween, weeksBetween } from '../../src/services/calendarDay.ts';
import { todayOf } from '../account/profiles.ts';
import type { RunnerContext } from '../context.ts';
import {
  type Back,
  BREAK_DAYS,
  buildPlan,
  defaultMileages,
  easyWeeksAfterRace,
  leftAfter,
  type Level,
  type PlanAnswers,
  type PlannedWeek,
  type Reached,
  reachedAfterBreak,
  reachedAsTold,
  toHalf,
  weekAfterBreak,
  weekCountOf,
} from '../plan/index.ts';
import { reachedBefore, weeks } from '../workout/workouts.ts';
import { habitsOf, type Run, runsOf, runsThatCount, weeksDone } from './habits.ts';
import {
  type Answers,
  type Comeback,
  hasOpenEnd,
  latestAnswers,
  type Order,
  orders,
  planAnswers,
  type Standing,
} from './orders.ts';

/** Whoever has been back for longer is in training again. */
const SETTLED_DAYS = 14;
const LONGEST_BREAK_DAYS = 84;
/** With the plan's own race ahead, the rest after another one is shorter by these. */
const SPARED_DAYS = 4;

/** A plan can only be left once it has begun; what lies before it, the runner has told. */
export const beginOf = (order: Order) => {
  const { startDate } = planAnswers(order);
  return startDate > order.builtOn ? startDate : order.builtOn;
};

export type Break = Pick<Comeback, 'since' | 'until'>;

const isBreak = ({ since, until }: Break) => daysBetween(since, until) >= BREAK_DAYS;
const isRecent = ({ until }: Break, today: CalendarDay) => daysBetween(until, today) <= SETTLED_DAYS;

/** The breaks between these days, each of which had a run or was a beginning. */
export const breaksIn = (days: CalendarDay[]): Break[] =>
  days.flatMap((until, i) => (i > 0 && isBreak({ since: days[i - 1]!, until }) ? { since: days[i - 1]!, until } : []));

/** The latest break since the plan began, which may not be over yet. */
function latestBreak(runs: Run[], begin: CalendarDay, today: CalendarDay) {
  const days = runs.map(({ day }) => day).filter((day) => day > begin && day < today);
  return breaksIn([begin, ...days, today]).at(-1);
}

const weeksOf = (context: RunnerContext, { id }: Order) =>
  weeks(context)
    .ofParent(id)
    .toSorted((a, b) => a.index - b.index);

/** Whoever keeps running, however little, can do this much of their first week. */
const LEAST_OF_FIRST = 0.5;

/**
 * What a runner can do when a week of the plan begins. It follows from what they have run in the last ones, of which less is
 * left the longer ago it was. What was told counts as run.
 */
function shownBefore(context: RunnerContext, order: Order, week: number): Level {
  const { firstWeek, longestKm } = planAnswers(order);
  const { comeback, longestTold } = order;
  const planWeeks = weeksOf(context, order);
  const levelOf = (index: number) => planWeeks[index - 1]!.level;
  const first = levelOf(firstWeek);
  const toldIn = longestTold && (planWeeks.findLast(({ monday }) => monday <= longestTold.on)?.index ?? 1);
  const done = weeksDone(context, order.id);
  // What was only assumed of a runner counts until they have run.
  const isUnseen = done.every(({ index, share }) => index >= week || share === 0);
  const shown = [
    ...done,
    ...(longestKm !== null || isUnseen ? [{ ...first, index: firstWeek - 1 }] : []),
    ...(comeback ? [{ ...comeback.reached, index: comeback.reached.week + comeback.reached.easyWeeks }] : []),
    ...(toldIn ? [{ ...levelOf(toldIn), index: toldIn - 1, longKm: longestTold.km }] : []),
  ].filter(({ index }) => index < week);
  const mostOf = (read: (level: Level) => number) =>
    Math.max(
      0,
      ...shown.map(({ index, ...level }) => {
        const weeksSince = week - 1 - index;
        // One light week costs nothing, and two cost as much as a break.
        return read(level) * (weeksSince > 1 ? leftAfter(7 * weeksSince) : 1);
      }),
    );
  const longKm = mostOf((level) => level.longKm);
  const otherKm = mostOf((level) => level.otherKm);
  const mostKm = mostOf((level) => level.longKm + level.otherKm);
  return {
    longKm: Math.max(longKm, LEAST_OF_FIRST * first.longKm),
    otherKm: Math.max(Math.min(otherKm, mostKm - longKm), LEAST_OF_FIRST * first.otherKm),
  };
}

/** What a runner can do after a break: a part of what was planned before it, and never more than they ran. */
function reachedAfter(context: RunnerContext, order: Order, { since, until }: Break, week: number): Back {
  const planWeeks = weeksOf(context, order);
  const { index, level } = planWeeks.findLast(({ monday }) => monday <= since) ?? planWeeks[0]!;
  const shown = shownBefore(context, { ...order, comeback: undefined }, index + 1);
  return reachedAfterBreak(heldTo(level, shown), daysBetween(since, until), week);
}

/**
 * The return that the coming weeks are to begin gently after. It follows from the runs alone, so every device sees the
 * same, and runs that a watch hands over late undo it.
 */
export function comebackOf(context: RunnerContext, order: Order, activeWeek: number): Comeback | undefined {
  const { comeback: former } = order;
  const today = todayOf(context);
  const begin = beginOf(order);
  const answers = planAnswers(order);
  const { startDate, endDate, recovers, couchToFiveK, returns, firstWeek } = answers;
  if (recovers || today < begin || (today > endDate && !hasOpenEnd(answers, order))) return former;

  // Whoever tells how much they run does run.
  const toldOn = order.longestTold?.on ?? begin;
  const known = toldOn > begin ? toldOn : begin;
  const found = latestBreak(runsThatCount(context, order.id), known, today);
  const raced = restAfterRace(context, weeksOf(context, order), () => SPARED_DAYS);
  if (raced && raced.since >= (found?.until ?? known) && raced.reached.week < activeWeek) {
    return { ...raced, from: raced.reached.week + 1 };
  }
  if (!found || !isRecent(found, today)) {
    const wasNone = former && isRecent(former, today) && former.since >= known;
    return wasNone ? undefined : former;
  }
  const weekOn = (day: CalendarDay) => 1 + Math.max(0, weeksBetween(startDate, day));
  const same = former?.since === found.since ? former : undefined;
  const days = daysBetween(found.since, found.until);
  // So long a plan waits for nobody: it is over, and another one begins.
  if (today > addDays(endDate, -7 * (answers.addedWeeks ?? 0)) && days > LONGEST_BREAK_DAYS) return undefined;
  // Whoever had skipped ahead comes back to a later week than the calendar's.
  const week =
    same?.until === found.until
      ? same.reached.week + 1
      : Math.max(weekOn(found.until), found.until === today ? activeWeek : 0);
  const leftIn = weekOn(found.since);
  const repeated = (weeksRepeated(context, order, leftIn) ?? 0) - (order.repeatedWeeks ?? 0);
  const before = same?.firstWeek?.before ?? firstWeek + repeated;
  const next = leftIn - before + 2;
  const after = week - weekAfterBreak(next, days) + 1;
  return {
    ...found,
    from: same?.from ?? activeWeek,
    reached: reachedAfter(context, order, found, week - 1),
    ...((couchToFiveK || returns) && { firstWeek: { before, after } }),
  };
}

type PlanWeeks = readonly Pick<PlannedWeek, 'index' | 'monday' | 'level'>[];

/** The latest race that asks for easy weeks, whoever planned it. */
function restAfterRace(context: RunnerContext, planWeeks: PlanWeeks, daysSince: (race: Run) => number) {
  const easyWeeksAfter = (race: Run) => easyWeeksAfterRace(race.km, daysSince(race));
  const race = runsOf(context).findLast((run) => run.isRace && easyWeeksAfter(run) > 0);
  const week = race && (planWeeks.findLast(({ monday }) => monday <= race.day) ?? planWeeks[0]);
  if (!week) return undefined;
  const reached = { ...week.level, week: week.index, easyWeeks: easyWeeksAfter(race), hasRaced: true };
  return { since: race.day, until: race.day, reached };
}

/** Of what a week of walk-runs asks for, so much makes ready for the next one. */
const ENOUGH_SHARE = 0.5;

/** Walk-runs wait for the runner: a week comes again until enough of it was done, if need be in two. */
export function weeksRepeated(context: RunnerContext, order: Order, activeWeek: number): number | undefined {
  const { couchToFiveK, returns, firstWeek } = planAnswers({ ...order, repeatedWeeks: undefined });
  if (!couchToFiveK && !returns) return undefined;
  const begin = beginOf(order);
  const lastRun = runsOf(context).at(-1)?.day ?? begin;
  const hasGivenUp = daysBetween(lastRun > begin ? lastRun : begin, todayOf(context)) > LONGEST_BREAK_DAYS;
  if (hasGivenUp) return undefined;
  const from = order.comeback ? order.comeback.reached.week + 1 : firstWeek;
  let [done, repeated] = [0, 0];
  for (const { index, share } of weeksDone(context, order.id)) {
    if (index < from || index >= activeWeek) continue;
    done += share;
    if (done < ENOUGH_SHARE) repeated++;
    else done = 0;
  }
  return repeated || undefined;
}

/** Whoever still runs so long after the end of a plan does so without it. */
const FOLLOWED_DAYS = 28;

type NewStart = Break & { reached: Back };

/**
 * What a runner can begin with who starts anew on a day, if they were away or have just run a race. It is the same for the
 * plan that they followed and for another one in its place.
 */
function newStartAfter(context: RunnerContext, former?: Order, told?: PlanAnswers): NewStart | undefined {
  const until = todayOf(context);
  const start = told && told.startDate > until ? told.startDate : until;
  const planWeeks = former ? weeksOf(context, former) : told ? buildPlan(told) : [];
  const raced = restAfterRace(context, planWeeks, ({ day }) => daysBetween(day, start));
  if (raced) return { ...raced, until, reached: { ...raced.reached, week: 0 } };
  // A new start makes nobody fitter, and neither does one more.
  if (former?.comeback && isRecent(former.comeback, until)) return former.comeback;

  const last = runsThatCount(context, former?.id).at(-1)?.day;
  const begin = former && beginOf(former);
  const isFollowed = begin && begin <= until && (!last || last <= addDays(planAnswers(former).endDate, FOLLOWED_DAYS));
  const since = isFollowed && !(last && last > begin) ? begin : last;
  if (!since || !isBreak({ since, until })) return undefined;
  if (isFollowed) return { since, until, reached: reachedAfter(context, former, { since, until }, 0) };
  const habits = habitsOf(context, since);
  if (!habits) return undefined;
  const usual = { longKm: habits.longestKm, otherKm: habits.bestWeekKm - habits.longestKm };
  return { since, until, reached: reachedAfterBreak(usual, daysBetween(since, until), 0) };
}

/** The plan that the runner followed before a new one. */
function formerPlan(context: RunnerContext, order?: Order): Order | undefined {
  const others = orders(context)
    .ofRunner(context.runner)
    .filter(({ id, hasPlan }) => hasPlan && id !== order?.id);
  const replaced = others.find(({ id, active }) => (order ? id === order.replaces : active));
  return replaced ?? others.toSorted((a, b) => b.createdOn - a.createdOn)[0];
}

/** Whoever tells that they run more than we have seen does so without us. */
const runsMore = ({ weeklyKm, longestKm }: PlanAnswers, { longKm, otherKm }: Level) =>
  (weeklyKm ?? 0) > 1.1 * (longKm + otherKm) + 1 || (longestKm ?? 0) > longKm + 2;

/** A race costs rest, and no form. */
function leftByBreak(context: RunnerContext, former?: Order): Level | undefined {
  const reached = newStartAfter(context, former)?.reached;
  return reached?.hasRaced ? undefined : reached;
}

type Known = Parameters<typeof defaultMileages>[0];

/**
 * The distances that a new plan begins with where its runner tells none: those of the last weeks. After a break these are at
 * least the usual ones, as far as it has left as much.
 */
export function mileagesFor(context: RunnerContext, known: Known, weekCount?: number, former = formerPlan(context)) {
  const left = leftByBreak(context, former);
  const own = defaultMileages(known, weekCount, habitsOf(context));
  if (!left) return own;
  const usual = defaultMileages(known, weekCount);
  const upTo = (most: number, key: keyof typeof own) => {
    const range = own[key].default > usual[key].default ? own[key] : usual[key];
    const held = Math.min(range.default, Math.round(most));
    return { ...range, min: Math.min(range.min, held), default: held };
  };
  return { totalWeekly: upTo(left.longKm + left.otherKm, 'totalWeekly'), longRun: upTo(left.longKm, 'longRun') };
}

/** A plan that begins, for the first time or again, takes up what was run before it. */
export function withHabits(context: RunnerContext, order: Order, former = formerPlan(context, order)): Answers {
  const { answers } = order;
  const told = planAnswers(order);
  const isTold = told.weeklyKm !== null || told.longestKm !== null;
  if (!habitsOf(context) || isTold || told.couchToFiveK || told.returns) return answers;
  const { totalWeekly, longRun } = mileagesFor(context, told, weekCountOf(told), former);
  const usual = defaultMileages(told, weekCountOf(told));
  // Whoever is held back by a break finds their way back to the usual, as in the plan that they had.
  const isMore = totalWeekly.default > usual.totalWeekly.default || longRun.default > usual.longRun.default;
  if (!isMore && leftByBreak(context, former)) return answers;
  return {
    ...answers,
    currentWeeklyMileage: totalWeekly.default.toFixed(2),
    currentLongestRun: longRun.default.toFixed(2),
  };
}

/** For a plan that begins in the week after this one: a new one, or one that is started again or on another day. */
export function comebackToStart(context: RunnerContext, order: Order, week: number): Comeback | undefined {
  const isNew = !order.hasPlan || beginOf(order) > todayOf(context);
  const told = planAnswers({ ...order, answers: latestAnswers(order) });
  // Walk-runs begin gently by themselves.
  if (isNew && (told.couchToFiveK || told.returns)) return undefined;
  const start = newStartAfter(context, isNew ? formerPlan(context, order) : order, told);
  if (!start) return undefined;
  const { since, until, reached } = start;
  if (reached.hasRaced ? told.recovers : isNew && runsMore(told, reached)) return undefined;
  return { since, until, from: week + 1, reached: { ...reached, week } };
}

/** New answers on the way that say how much the runner runs now: less than planned, or more than we have seen. */
export function standingAsTold(
  context: RunnerContext,
  order: Order,
  changed: Order,
  week: number,
): Pick<Order, 'standing' | 'longestTold' | 'comeback'> | undefined {
  const told = planAnswers(changed);
  const isOther = (key: 'currentWeeklyMileage' | 'currentLongestRun') => changed.answers[key] !== order.answers[key];
  const isTold = isOther('currentWeeklyMileage') || isOther('currentLongestRun');
  const { comeback } = order;
  const shown = reachedIn(context, { ...order, standing: undefined }, week);
  if (!isTold || !shown || week <= told.firstWeek || told.couchToFiveK || told.returns) return undefined;
  const wasHere = shown !== comeback?.reached || !runsMore(told, shown);
  const unseen = wasHere ? undefined : reachedBefore(weeksOf(context, order), comeback!.from);
  const before = unseen ? { ...unseen, week: week - 1 } : shown;
  const standing = { ...(reachedAsTold(told, before, week) ?? before), isTold };
  const km = (isOther('currentLongestRun') && told.longestKm) || standing.longKm;
  return { standing, longestTold: { on: todayOf(context), km }, comeback: unseen ? undefined : comeback };
}

/** So much less than planned is no reason to change a week. */
const UNNOTICED_KM = 0.5;

/** A plan grows from what was run, and not from what was missed. */
export function standingAfterMissing(context: RunnerContext, order: Order, week: number): Standing | undefined {
  const { couchToFiveK, returns, recovers } = planAnswers(order);
  const planWeeks = weeksOf(context, order);
  const before = reachedBefore(planWeeks, week);
  if (!before || couchToFiveK || returns || recovers) return undefined;
  // Whoever has skipped ahead knows that the runs are longer there.
  if (planWeeks[week - 2]!.skipped || isEasyWeek(order.comeback?.reached, week)) return undefined;
  const planned = plannedBefore(order, before);
  const held = heldTo(planned, shownBefore(context, order, week));
  const standing = isNear(held, before) ? before : { ...before, ...held };
  return isNear(planned, before) && standing === before ? undefined : { ...standing, planned };
}

const isNear = (a: Level, b: Level) =>
  Math.abs(a.longKm - b.longKm) <= UNNOTICED_KM && Math.abs(a.otherKm - b.otherKm) <= UNNOTICED_KM;

/** What a week would have come to if nothing had been missed on the way. */
function plannedBefore(order: Order, before: Reached): Reached {
  const planned = order.standing?.planned;
  if (!planned || planned.week > before.week || (order.comeback && order.comeback.from > planned.week)) return before;
  if (planned.week === before.week) return planned;
  return { ...before, ...buildPlan(planAnswers(order), planned)[before.week - 1]?.level };
}

/** A level that asks for no more than a runner has shown. */
const heldTo = (level: Level, shown: Level): Level => ({
  longKm: Math.min(level.longKm, toHalf(shown.longKm)),
  otherKm: Math.min(level.otherKm, toHalf(shown.otherKm)),
});

const isEasyWeek = (reached: Reached | undefined, week: number) =>
  reached !== undefined && week > reached.week && week <= reached.week + (reached.easyWeeks ?? 0);

/** Where a plan goes on that is built anew from this week on. */
export function reachedIn(context: RunnerContext, order: Order, week: number): Reached | undefined {
  const { comeback, standing } = order;
  if (standing && (standing.week === week - 1 || isEasyWeek(standing, week))) return standing;
  return isEasyWeek(comeback?.reached, week) ? comeback!.reached : reachedBefore(weeksOf(context, order), week);
}
