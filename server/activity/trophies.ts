import type { TrophyType } from '../../src/api/enums.ts';
import { profileOf, zoneOffsetAt } from '../account/profiles.ts';
import type { RunnerContext } from '../context.ts';
import { orders } from '../order/orders.ts';
import { finishedPlans } from '../order/plan.ts';
import { Refusal } from '../refusal.ts';
import { type Row, table } from '../store.ts';
import { completedInPlans } from '../workout/workouts.ts';
import { activitiesOf, type Activity, isRun } from './activities.ts';
import { effortsOf } from './raceTime.ts';

/** Something that brings the runner closer to a trophy. */
interface Deed {
  at: number;
  amount: number;
}

interface Shelf {
  steps: number[];
  name: (step: number) => string;
  /** The largest deed counts, not their sum. */
  isRecord?: boolean;
}

const count = (one: string, many: string) => (step: number) => `${step} ${step === 1 ? one : many}`;

const SHELVES: Record<TrophyType, Shelf> = {
  PLAN_RUNS: { steps: [1, 10, 25, 50, 100, 250], name: count('Plan Run', 'Plan Runs') },
  PLAN_STRENGTH: { steps: [1, 10, 25, 50, 100], name: count('Strength Workout', 'Strength Workouts') },
  PLAN_MOBILITY: { steps: [1, 10, 25, 50], name: count('Mobility Class', 'Mobility Classes') },
  PLAN_PILATES: { steps: [1, 10, 25, 50], name: count('Pilates Class', 'Pilates Classes') },
  TOTAL_DISTANCE: { steps: [50, 100, 250, 500, 1000, 2500], name: (step) => `${step}km in total` },
  MAX_DISTANCE: { steps: [5, 10, 16, 21, 30, 42], name: (step) => `${step}km in one run`, isRecord: true },
  COMPLETED_PLANS: { steps: [1, 2, 3, 5], name: count('Completed Plan', 'Completed Plans') },
};

const HOUR = 3_600_000;
const NEW_FOR = 7 * 24 * HOUR;

/** Marks a trophy that the runner has looked at. */
const seen = table<Row>('activity_seen_trophies');

/** To ten metres: whoever stops as soon as the phone shows 5.00 km has run 5 km. */
const asShown = (metres: number): number => Math.round(metres / 10) * 10;

function deedsOf(context: RunnerContext): Record<TrophyType, Deed[]> {
  // The phone shows a trophy's day. An hour after midnight is the right one also before the clocks last changed.
  const { timeZone } = profileOf(context);
  const early = HOUR - zoneOffsetAt(timeZone, context.now());
  // That of a run is the day on which it was run, wherever that was.
  const runAt = ({ createdOn, tzOffset }: Activity) => createdOn + tzOffset - zoneOffsetAt(timeZone, createdOn);
  // What was planned for a later day is done by now.
  const once = (date: string | null): Deed => ({
    at: Math.min(Date.parse(date ?? '') + early || Infinity, context.now()),
    amount: 1,
  });
  const done = completedInPlans(context);
  const completed = (type: string) => done.filter(({ recipe }) => recipe.type === type).map(({ date }) => once(date));
  const runs = activitiesOf(context).filter(isRun);
  const amountOf = (metres: number) => asShown(metres) / 1000;
  return {
    PLAN_RUNS: completed('RUN'),
    PLAN_STRENGTH: completed('STRENGTH'),
    PLAN_MOBILITY: completed('MOBILITY'),
    PLAN_PILATES: completed('PILATES'),
    TOTAL_DISTANCE: runs.map((run) => ({ at: runAt(run), amount: amountOf(run.summary.distance) })),
    MAX_DISTANCE: runs.map((run) => {
      const lengths = effortsOf(context, run).map(({ distance }) => distance);
      return { at: runAt(run), amount: amountOf(Math.max(run.summary.distance, ...lengths)) };
    }),
    COMPLETED_PLANS: finishedPlans(context, orders(context).ofRunner(context.runner)).map(once),
  };
}

/** The moment at which each step was reached, as far as it was. */
function reachedAt({ steps, isRecord }: Shelf, deeds: Deed[]): (number | undefined)[] {
  let level = 0;
  const reached = new Map<number, number>();
  for (const { at, amount } of deeds.toSorted((a, b) => a.at - b.at)) {
    level = isRecord ? Math.max(level, amount) : level + amount;
    for (const step of steps) if (level >= step && !reached.has(step)) reached.set(step, at);
  }
  return steps.map((step) => reached.get(step));
}

export function trophiesOf(context: RunnerContext) {
  const deeds = deedsOf(context);
  return (Object.keys(SHELVES) as TrophyType[]).flatMap((type) => {
    const shelf = SHELVES[type];
    const moments = reachedAt(shelf, deeds[type]);
    return shelf.steps.map((value, i) => {
      const id = `${context.runner}_${type}_${value}`;
      const createdOn = moments[i] ?? null;
      const isNew = createdOn !== null && createdOn > context.now() - NEW_FOR && !seen(context).get(id);
      const common = { id, userId: context.runner, type, name: shelf.name(value), label: String(value), value };
      return { ...common, completed: createdOn !== null, isNew, createdOn };
    });
  });
}

export function markTrophy(context: RunnerContext, id: string, isNew: boolean) {
  if (!trophiesOf(context).some((trophy) => trophy.id === id)) throw new Refusal(`No trophy "${id}"`);
  if (isNew) seen(context).remove(id);
  else seen(context).put({ id, runner: context.runner });
  return trophiesOf(context).find((trophy) => trophy.id === id) ?? null;
}
