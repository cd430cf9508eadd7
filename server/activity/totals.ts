import type { RunnerContext } from '../context.ts';
import { orders } from '../order/orders.ts';
import { finishedPlans } from '../order/plan.ts';
import { completedInPlans } from '../workout/workouts.ts';
import { activitiesOf, type Activity, isRun, timeOf } from './activities.ts';

const DAY = 86_400_000;

interface Period {
  start: number;
  end: number;
  key: string;
}

/** Weeks from Monday 00:00 UTC, oldest first; the last one holds the date. */
export function lastWeeks(count: number, until: number): Period[] {
  const midnight = until - (until % DAY);
  const monday = midnight - ((new Date(midnight).getUTCDay() + 6) % 7) * DAY;
  return Array.from({ length: count }, (_, i) => {
    const start = monday - (count - 1 - i) * 7 * DAY;
    return { start, end: start + 7 * DAY, key: new Date(start).toISOString().slice(0, 10) };
  });
}

export function lastMonths(count: number, until: number): Period[] {
  const date = new Date(until);
  const start = (back: number) => Date.UTC(date.getUTCFullYear(), date.getUTCMonth() - back, 1);
  return Array.from({ length: count }, (_, i) => {
    const month = new Date(start(count - 1 - i));
    return {
      start: month.getTime(),
      end: start(count - 2 - i),
      key: `${month.getUTCMonth()}_${month.getUTCFullYear()}`,
    };
  });
}

/** Periods are calendar days: a run at six on the first of a month belongs to it, in Sydney too. */
const clockTimeOf = ({ createdOn, tzOffset }: Activity) => createdOn + tzOffset;

/** The runner's day by a phone with this offset, unless a run was done where the clocks are further on. */
export function runnersNow(context: RunnerContext, offset: number): number {
  const latest = activitiesOf(context).find(({ createdOn }) => createdOn <= context.now());
  return Math.max(context.now() + offset, latest ? clockTimeOf(latest) : 0);
}

/** One summary for every period, empty ones too. */
export function summarise(context: RunnerContext, kind: 'week' | 'month', periods: Period[]) {
  const activities = activitiesOf(context).toSorted((a, b) => clockTimeOf(a) - clockTimeOf(b));
  let next = 0;
  return periods.map(({ start, end, key }) => {
    const total = { distance: 0, time: 0, activityCount: 0 };
    while (next < activities.length && clockTimeOf(activities[next]!) < start) next++;
    for (; next < activities.length && clockTimeOf(activities[next]!) < end; next++) {
      const activity = activities[next]!;
      total.activityCount++;
      total.time += timeOf(activity);
      if (isRun(activity)) total.distance += activity.summary.distance;
    }
    return { id: `${context.runner}_${kind}_${key}`, key, tsRange: [start, end - 1], ...total };
  });
}

const distanceOf = (activity: Activity) => (isRun(activity) ? activity.summary.distance : 0);

export function metricsOf(context: RunnerContext) {
  const activities = activitiesOf(context);
  const done = completedInPlans(context);
  const completed = (type: string) => done.filter(({ recipe }) => recipe.type === type).length;
  return {
    id: `${context.runner}_metrics`,
    longestRun: Math.max(0, ...activities.map(distanceOf)),
    totalDistance: activities.reduce((sum, activity) => sum + distanceOf(activity), 0),
    totalTime: activities.reduce((sum, activity) => sum + timeOf(activity), 0),
    totalActivities: activities.length,
    completedPlans: finishedPlans(context, orders(context).ofRunner(context.runner)).length,
    totalCompletedRunWorkouts: completed('RUN'),
    totalCompletedStrengthWorkouts: completed('STRENGTH'),
    totalCompletedMobilityWorkouts: completed('MOBILITY'),
    totalCompletedPilatesWorkouts: completed('PILATES'),
  };
}
