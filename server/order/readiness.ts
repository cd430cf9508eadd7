import { addDays, type CalendarDay, daysBetween } from '../../src/services/calendarDay.ts';
import { todayOf } from '../account/profiles.ts';
import type { RunnerContext } from '../context.ts';
import { canForetell, effortOfRun, lacksSecondLongRun, leftAfter, raceTimeRange } from '../plan/index.ts';
import { raceById } from '../race/races.ts';
import { workouts } from '../workout/workouts.ts';
import { runsThatCount } from './habits.ts';
import { type Comeback, type Order, planAnswers } from './orders.ts';

/** What was run earlier than this before a race is forgotten by its day. */
const DAYS_THAT_COUNT = 70;
/** So long without a run, two weeks of illness for example, costs speed, but nobody their long runs. */
const SHORT_BREAK_DAYS = 21;

/**
 * The longest run that a runner brings to the end of the plan: one that was done, or that still lies ahead. Of what was
 * done before a longer break, a part is left. Missed ones don't count, nor what the runner has since told that they no
 * longer run.
 */
export function longestOf(context: RunnerContext, order: Order): number {
  const today = todayOf(context);
  return context.store.compute(`longest ${order.id} ${today}`, () => findLongest(context, order, today));
}

function findLongest(context: RunnerContext, order: Order, today: CalendarDay): number {
  const { endDate, longestKm } = planAnswers(order);
  const { comeback } = order;
  const { since = '', reached } = comeback ?? {};
  const { on: toldOn = '', km: toldKm = 0 } = order.longestTold ?? {};
  const begin = addDays(endDate, -DAYS_THAT_COUNT);
  const ahead = workouts(context)
    .ofParent(order.id)
    .flatMap(({ recipe, date, completed, skipped }) => {
      const isOpen = recipe.type === 'RUN' && effortOfRun(recipe.run) !== 'RACE' && !completed && !skipped;
      return isOpen && date && date >= today ? [recipe.km] : [];
    });
  const runs = runsThatCount(context, order.id).filter(({ day }) => day >= begin && day >= toldOn && day <= endDate);
  const end = today < endDate ? today : endDate;
  const beforeBreak = runs.findLastIndex(({ day }, i) => daysBetween(day, runs[i + 1]?.day ?? end) > SHORT_BREAK_DAYS);
  const done = runs.slice(beforeBreak + 1);
  const left = comeback && since >= begin ? leftOnRaceDay(comeback, endDate) : 0;
  const told = !reached && order.builtOn >= begin ? (longestKm ?? 0) : 0;
  return Math.max(...ahead, ...done.map(({ km }) => km), left, toldOn >= begin ? toldKm : told);
}

/** Whoever is back only in the last week can't gain anything any more, so the break counts up to the race. */
function leftOnRaceDay({ since, until, reached }: Comeback, endDate: CalendarDay): number {
  const isLate = !reached.hasRaced && until > addDays(endDate, -7) && until < endDate;
  if (!isLate) return reached.longKm;
  return (reached.longKm * leftAfter(daysBetween(since, endDate))) / leftAfter(daysBetween(since, until));
}

/** Whether the runner can be prepared for the plan's race: not where their longest run is far too short for it. */
export function isReady(context: RunnerContext, order: Order): boolean {
  const answers = planAnswers(order);
  const { raceKm } = answers;
  return raceKm === 0 || (!lacksSecondLongRun(answers) && canForetell(longestOf(context, order), raceKm));
}

/** With more metres of climb in each km, a race can take hours longer than its distance tells. */
const MOST_CLIMB = 30;

/**
 * Likely times for the plan's race, faster first; none where nobody can tell. Of races that aren't in the catalogue we only
 * know that they are hilly, which has no upper end.
 */
export function raceTimesOf(context: RunnerContext, order: Order, fiveKSeconds: number): [number, number] | null {
  const { raceKm, terrain } = planAnswers(order);
  const km = raceKm || 5;
  const climb = raceById(context, order.answers.raceId)?.elevationGain ?? (terrain === 'HILLY' ? Infinity : 0);
  return isReady(context, order) && climb <= MOST_CLIMB * km ? raceTimeRange(fiveKSeconds, km, terrain) : null;
}
