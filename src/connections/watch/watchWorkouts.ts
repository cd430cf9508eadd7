import type { GetAppleWatchUserInfoQuery, GetAppleWatchWorkoutsQuery } from '@/api';
import { generateWorkoutMetaData, type PlannedWorkoutMetadata } from '@/running/recording/metadata';
import { mondayOf, parseDay } from '@/services/calendarDay';
import { today } from '@/services/today';
import { strings } from '@/text';
import { DAYS_OF_WEEK_MAP, DAYS_OF_WEEK_SHORT_MAP } from '@/text/constants/days';

export type WatchOrder = NonNullable<GetAppleWatchWorkoutsQuery['getActiveOrderV2']>;
type PlanDetails = NonNullable<NonNullable<GetAppleWatchUserInfoQuery['getActiveOrderV2']>['planV2']>;
type Week = NonNullable<NonNullable<WatchOrder['plan']>['weeks']>[number];
type RunDay = Extract<NonNullable<Week['days']>[number], { runTitle?: unknown }>;

/** One upcoming run, as our app on the watch reads it. */
interface WatchWorkout {
  id: string;
  weekTitle: string;
  weekTitleShort: string;
  title: RunDay['runTitle'];
  subtitle: string;
  description: string | null | undefined;
  metaTitle: string;
  metaDescription: string;
  metadata: PlannedWorkoutMetadata;
}

interface Step {
  steps?: readonly object[] | null;
}

/** A belt's speed is set by the runner: the watch gives no pace for it. A repeat keeps its own, its steps lose theirs. */
export const recursiveMapLoopStepsV2 = (steps: readonly Step[]): object[] =>
  steps.map((step) =>
    step.steps?.length
      ? { ...step, steps: recursiveMapLoopStepsV2(step.steps) }
      : { ...step, paces: null, targetType: null },
  );

function withoutBeltPaces({ treadmill, ...day }: RunDay): object {
  if (!treadmill) return day;
  const { stepsV2, ...surface } = treadmill;
  return { ...day, treadmill: stepsV2 ? { ...surface, stepsV2: recursiveMapLoopStepsV2(stepsV2) } : surface };
}

const OPEN_WEEKS: readonly unknown[] = ['NOT_LOCKED', 'NOT_ACTIVE_WEEK'];

const isOpen = ({ completed, skipped }: { completed?: boolean | null; skipped?: boolean | null }) =>
  !completed && !skipped;

/** Runs missed in earlier weeks can still be done, but don't stand before the next ones. */
const isOfEarlierWeek = ({ date }: RunDay) => (parseDay(date) ?? today()) < mondayOf(today());

const isNextRun = (day: NonNullable<Week['days']>[number]): day is RunDay =>
  'runTitle' in day && isOpen(day) && !isOfEarlierWeek(day) && !!day.outdoor?.stepsV2?.length;

/** The open outdoor runs of the weeks that the runner may train in, in the plan's order. */
export function watchWorkouts(order: WatchOrder, plan: PlanDetails | null | undefined): WatchWorkout[] {
  if (!plan) return [];
  const planName = order.customPlanName || plan.shortPlanName || '';
  const weeks = order.plan?.weeks?.filter((week) => isOpen(week) && OPEN_WEEKS.includes(week.lockedV3?.lockedType));
  return (weeks ?? []).flatMap((week) =>
    (week.days ?? []).filter(isNextRun).map((day): WatchWorkout => {
      const description = day.outdoor?.description;
      const titleWith = (weekdays: Record<string, string>) => `W${week.weekIndex} - ${weekdays[day.day ?? ''] ?? ''}`;
      return {
        id: day.id,
        weekTitle: titleWith(DAYS_OF_WEEK_MAP),
        weekTitleShort: titleWith(DAYS_OF_WEEK_SHORT_MAP),
        title: day.runTitle,
        subtitle: [strings.runTitle(day.runType), day.distanceFormatted].filter(Boolean).join(' • '),
        description,
        metaTitle: String(day.runTitle),
        metaDescription: [`${planName} (Week ${week.weekIndex}/${plan.planLength})`, description]
          .filter(Boolean)
          .join('\n\n'),
        metadata: generateWorkoutMetaData({
          order,
          plan: { ...plan, shortPlanName: planName },
          week,
          day: withoutBeltPaces(day) as PlannedWorkoutMetadata['day'],
        }),
      };
    }),
  );
}
