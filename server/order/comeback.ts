import { addDays, type CalendarDay, daysBetween, mondayOf, utcDayOf } from '../../src/services/calendarDay.ts';
import { todayOf } from '../account/profiles.ts';
import { activitiesOf, isRun } from '../activity/activities.ts';
import { activitiesOfWorkout } from '../activity/links.ts';
import type { RunnerContext } from '../context.ts';
import { type Back, BREAK_DAYS, type Reached, reachedAfterBreak, weekAfterBreak } from '../plan/index.ts';
import { completedWorkouts, reachedBefore, weeks } from '../workout/workouts.ts';
import { type Comeback, type Order, planAnswers } from './orders.ts';

/** What was run in these days before a break shows what the runner was used to. */
const EVIDENCE_DAYS = 28;
/** Whoever has been back for longer is in training again. */
const SETTLED_DAYS = 14;

interface Run {
  day: CalendarDay;
  km: number;
}

/** Recorded runs, in the plan or not, and those that were only ticked off. Oldest first. */
function runsOf(context: RunnerContext): Run[] {
  const today = todayOf(context);
  const recorded = activitiesOf(context)
    .filter(isRun)
    .map(({ createdOn, tzOffset, summary }) => ({ day: utcDayOf(createdOn + tzOffset), km: summary.distance / 1000 }));
  const ticked = completedWorkouts(context).flatMap(({ id, recipe, date }) =>
    recipe.type === 'RUN' && activitiesOfWorkout(context, id).length === 0
      ? [{ day: date && date < today ? date : today, km: recipe.km }]
      : [],
  );
  return [...recorded, ...ticked].toSorted((a, b) => a.day.localeCompare(b.day));
}

/** A plan can only be left once it has begun; what lies before it, the runner has told. */
const beginOf = (order: Order) => {
  const { startDate } = planAnswers(order);
  return startDate > order.builtOn ? startDate : order.builtOn;
};

type Break = Pick<Comeback, 'since' | 'until'>;

const isBreak = ({ since, until }: Break) => daysBetween(since, until) >= BREAK_DAYS;
const isRecent = ({ until }: Break, today: CalendarDay) => daysBetween(until, today) <= SETTLED_DAYS;

/** The latest break since the plan began, which may not be over yet. */
function latestBreak(runs: Run[], begin: CalendarDay, today: CalendarDay) {
  const days = [begin, ...runs.map(({ day }) => day).filter((day) => day > begin && day < today), today];
  const index = days.findLastIndex((day, i) => i > 0 && isBreak({ since: days[i - 1]!, until: day }));
  return index < 0 ? undefined : { since: days[index - 1]!, until: days[index]! };
}

const weeksOf = (context: RunnerContext, { id }: Order) =>
  weeks(context)
    .ofParent(id)
    .toSorted((a, b) => a.index - b.index);

/** What a runner can do after a break: a part of what was planned before it, and never more than they ran. */
function reachedAfter(context: RunnerContext, order: Order, { since, until }: Break, week: number): Back {
  const planWeeks = weeksOf(context, order);
  const planned = (planWeeks.findLast(({ monday }) => monday <= since) ?? planWeeks[0]!).level;
  const recent = runsOf(context).filter(({ day }) => day <= since && day > addDays(since, -EVIDENCE_DAYS));
  const longKm = Math.max(0, ...recent.map(({ km }) => km));
  const byWeek = Map.groupBy(recent, ({ day }) => mondayOf(day));
  const weekKm = Math.max(0, ...[...byWeek.values()].map((runs) => runs.reduce((sum, { km }) => sum + km, 0)));
  // In its first weeks a plan still counts on what the runner did before.
  const isNew = since < addDays(beginOf(order), EVIDENCE_DAYS);
  const former = isNew ? planWeeks[0]!.level : { longKm: 0, otherKm: 0 };
  const usual = {
    longKm: Math.min(planned.longKm, Math.max(longKm, former.longKm)),
    otherKm: Math.min(planned.otherKm, Math.max(weekKm - longKm, former.otherKm)),
  };
  const reached = reachedAfterBreak(usual, daysBetween(since, until), week);
  const isAssumed = longKm > 0 && planAnswers(order).longestKm === null;
  return isAssumed ? { ...reached, longKm: Math.min(reached.longKm, longKm) } : reached;
}

/**
 * The return that the coming weeks are to begin gently after. It follows from the runs alone, so every device sees the
 * same, and runs that a watch hands over late undo it.
 */
export function comebackOf(context: RunnerContext, order: Order, activeWeek: number): Comeback | undefined {
  const { comeback: former } = order;
  const today = todayOf(context);
  const begin = beginOf(order);
  const { endDate, recovers, couchToFiveK, returns, firstWeek } = planAnswers(order);
  if (recovers || today < begin || today > endDate) return former;

  const found = latestBreak(runsOf(context), begin, today);
  if (!found || !isRecent(found, today)) {
    const wasNone = former && isRecent(former, today) && former.since >= begin;
    return wasNone ? undefined : former;
  }
  const weekOn = (day: CalendarDay) => weeksOf(context, order).findLast(({ monday }) => monday <= day)?.index ?? 1;
  const same = former?.since === found.since ? former : undefined;
  const days = daysBetween(found.since, found.until);
  // Whoever had skipped ahead comes back to a later week than the calendar's.
  const week =
    same?.until === found.until
      ? same.reached.week + 1
      : Math.max(weekOn(found.until), found.until === today ? activeWeek : 0);
  const before = same?.firstWeek?.before ?? firstWeek;
  const after = week - weekAfterBreak(weekOn(found.since) - before + 1, days) + 1;
  return {
    ...found,
    from: same?.from ?? activeWeek,
    reached: reachedAfter(context, order, found, week - 1),
    ...((couchToFiveK || returns) && { firstWeek: { before, after } }),
  };
}

/** For a plan that is started again after a break, or on another day, in the week after this one. */
export function restartAfterBreak(context: RunnerContext, order: Order, week: number): Comeback | undefined {
  const until = todayOf(context);
  const { comeback } = order;
  // A new start makes nobody fitter, and neither does one more.
  if (comeback && isRecent(comeback, until)) {
    return { since: comeback.since, until: comeback.until, from: week + 1, reached: { ...comeback.reached, week } };
  }
  const begin = beginOf(order);
  const last = runsOf(context).at(-1)?.day ?? begin;
  const since = last > begin ? last : begin;
  if (!order.hasPlan || !isBreak({ since, until })) return undefined;
  return { since, until, from: week + 1, reached: reachedAfter(context, order, { since, until }, week) };
}

/** Where a plan goes on that is built anew from this week on. */
export function reachedIn(context: RunnerContext, { id, comeback }: Order, week: number): Reached | undefined {
  const { reached } = comeback ?? {};
  const isComingBack = reached && week > reached.week && week <= reached.week + reached.easyWeeks;
  return isComingBack ? reached : reachedBefore(weeks(context).ofParent(id), week);
}
