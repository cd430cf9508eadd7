import { addDays, type CalendarDay } from '../../src/services/calendarDay.ts';
import type { RunnerContext } from '../context.ts';
import { type Back, type OrderAnswers, type PlanAnswers, type Reached, readAnswers } from '../plan/index.ts';
import { Refusal } from '../refusal.ts';
import { type Row, table } from '../store.ts';
import { type CataloguePlan, planById } from './catalogue.ts';

/** Answers as the app sends them, with the unit in which the plan is generated. */
export interface Answers extends OrderAnswers {
  baseUOM?: 'KILOMETERS' | 'MILES' | null;
}

/** A change whose plan is being built: it counts from this moment on. */
export interface PendingChange {
  readyAt: number;
  answers: Answers;
  planId: string;
  fails: boolean;
  /** The runner has told how fast they are, perhaps the same as before. */
  isTimed?: boolean;
  /** Start again from the first week. */
  restarts?: boolean;
  upgrades?: boolean;
}

/** From where a plan goes on after the runner was away. */
export interface Comeback {
  /** The last day with a run before the break, and the one on which the runner is back. */
  since: CalendarDay;
  until: CalendarDay;
  /** The first week that was built for it. */
  from: number;
  reached: Back;
  /** Of plans with walk-runs, which go by the week: the one that counts as the first, before the break and after it. */
  firstWeek?: { before: number; after: number };
}

export interface Standing extends Reached {
  isTold?: boolean;
  /** Where the plan would have led without what was missed: whoever makes up for it is there again. */
  planned?: Reached;
}

/** A runner's plan: the answers given; its weeks and workouts belong to the workout theme. */
export interface Order extends Row {
  runner: string;
  createdOn: number;
  answers: Answers;
  planId: string;
  model: 'V1' | 'V2';
  planVersion: number;
  /** The newest when missing. */
  engineVersion?: string;
  customPlanName: string | null;
  active: boolean;
  disabled: boolean;
  /** The day from which an open start date counts. */
  builtOn: CalendarDay;
  /** Whoever orders a plan that has begun before joins it in that week, without the form of the weeks behind it. */
  orderedOn?: CalendarDay;
  /** The week in which the race time was told; before it the runner was as fast. */
  timedInWeek: number;
  nextWorkout: number;
  hasPlan: boolean;
  failed: boolean;
  change?: PendingChange;
  upgradeDeclined?: boolean;
  skippedOn?: number;
  /** When the runner last answered an offer of a race time, declined one of paces, or gave the plan other paces. */
  offersSince?: { raceTime?: number; pace?: number; newPaces?: number };
  /** What may no longer be changed; only accounts made for it have any. */
  limits?: Partial<Record<'timeLimit' | 'runningAbility' | 'schedule' | 'raceTime' | 'skipToWeek', boolean>>;
  copiedFrom?: string | null;
  /** What was ordered, as text, until the plan is first changed. */
  request?: string;
  /** The plan that the runner followed before. */
  replaces?: string;
  /** The last days of its earlier rounds that were followed to the end: it was started again or made longer since. */
  finishedBefore?: CalendarDay[];
  /** The runner's latest return to this plan. */
  comeback?: Comeback;
  /** Of plans with walk-runs: so many weeks since then, or since the beginning, come once more. */
  repeatedWeeks?: number;
  /** Where the runner stands before the coming week, if not where the plan had led: they have told it, or missed long runs. */
  standing?: Standing;
  /** The longest run that they have told on the way. */
  longestTold?: { on: CalendarDay; km: number };
  /** Opens its PDF; made when that is first asked for. */
  documentKey?: string;
}

export const NEWEST_PLAN_VERSION = 11;

export const NEWEST_ENGINE = 9;

export const engineVersionOf = ({ engineVersion }: Order) => engineVersion ?? `${NEWEST_ENGINE}.0.0`;

export const orders = table<Order>('order_orders');

export const activeOrder = (context: RunnerContext) =>
  orders(context)
    .ofRunner(context.runner)
    .find(({ active }) => active);

export function ownOrder(context: RunnerContext, id: string): Readonly<Order> {
  const order = orders(context).get(id);
  if (order?.runner !== context.runner) throw new Refusal(`No plan order "${id}"`);
  return order;
}

/** What the runner has told last: settings change at once, though the weeks built from them come later. */
export const latestAnswers = ({ answers, change }: Pick<Order, 'answers' | 'change'>): Answers =>
  change?.answers ?? answers;

/** What the present weeks were built from. */
export function planAnswers(
  order: Pick<Order, 'answers' | 'planId' | 'builtOn' | 'orderedOn' | 'comeback' | 'repeatedWeeks'>,
): PlanAnswers {
  const plan = planById(order.planId) ?? planById('EIGHT_WEEK_5K_IMPROVEMENT')!;
  const answers = readAnswers(order.answers, plan, order.builtOn, order.orderedOn);
  const firstWeek = (order.comeback?.firstWeek?.after ?? answers.firstWeek) + (order.repeatedWeeks ?? 0);
  const addedWeeks = hasOpenEnd(answers, order) ? firstWeek - 1 : 0;
  return { ...answers, firstWeek, addedWeeks, endDate: addDays(answers.endDate, 7 * addedWeeks) };
}

/** Walk-runs take as long as the runner needs, unless they are to lead to a certain day. */
export const hasOpenEnd = ({ couchToFiveK, returns }: PlanAnswers, { answers }: Pick<Order, 'answers'>) =>
  (couchToFiveK || returns) && !answers.raceDate;

/** The order's plan in the catalogue. One that was made longer has an id of its own: no id means two lengths. */
export function cataloguePlanOf(order: Order): CataloguePlan | undefined {
  const plan = planById(order.planId);
  const { addedWeeks = 0 } = planAnswers(order);
  if (!plan || addedWeeks === 0) return plan;
  const planLength = plan.planLength + addedWeeks;
  return { ...plan, id: `${plan.id}_${planLength}`, planLength };
}

export const statusOf = ({ change, failed }: Order) => (change ? 'PENDING' : failed ? 'FAILED' : 'COMPLETE');
