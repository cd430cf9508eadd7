import { ActivityType, LockedTypeV3, RunType, type SpeedUomV2, Terrain } from '@/api/enums';
import type { PlanData, PlanWeek } from '@/running/plan/data/usePlan';
import {
  getWorkoutDayType,
  isActiveDay,
  isLastWorkout,
  isRunDay,
  isWeekCompletionDisabled,
} from '@/running/workout/day';
import { getWorkoutColor, getWorkoutTitle } from '@/running/workout/display';
import { RUNNING_WORKOUT_MUSIC_MAP } from '@/running/workout/runTypes';
import { STRENGTH_WORKOUT_MUSIC } from '@/running/workout/sampleContent';
import { stepsAreV2DescriptionCompatible } from '@/running/workout/steps';
import { strings } from '@/text';
import { getDefaultUom } from '@/text/units';

import type { FullPlanDay } from './usePlanDay';

export type WorkoutDay = Exclude<FullPlanDay, { __typename: 'Rest' }>;
export type RunDay = Extract<FullPlanDay, { __typename: 'Day' }>;

/** A day with all that its place in the plan says about it. */
export type DescribedDay<Day extends FullPlanDay = WorkoutDay> = ReturnType<typeof describeDay<Day>>;

export function describeDay<Day extends FullPlanDay>(day: Day, week: PlanWeek, plan: PlanData) {
  const { userProfile: runner, getActiveOrderV2: order } = plan;
  const weeks = order?.plan?.weeks ?? [];
  const anyDay: FullPlanDay = day;
  const workout = isActiveDay(anyDay) ? anyDay : undefined;
  const run = isRunDay(anyDay) ? anyDay : undefined;

  const lock = workout?.lockedV3;
  // The server may name no lock at all.
  const isLocked = lock !== null && lock?.lockedType !== LockedTypeV3.NotLocked;
  const isRaceDay = run?.runType === RunType.Race;
  const weekNumber = week.weekIndex ?? 0;
  const isHalfwayWeek = weekNumber === Math.ceil(weeks.length / 2);
  const isFinalWeek = weekNumber === weeks.length;
  const activityType: ActivityType = getWorkoutDayType(day) ?? ActivityType.Run;

  return {
    day,
    /** The same day, if it is a run. */
    run,
    week,
    weeks,
    order,
    runner,
    weekNumber,
    units: runner?.unitOfMeasurementV2 ?? getDefaultUom(),
    activityType,

    title: getWorkoutTitle(day, true),
    kindLabel: kindLabelOf(anyDay),
    distanceLabel: run?.distanceFormatted ?? '',
    color: getWorkoutColor(day),
    terrainInfo: (run?.runType === RunType.LongRun && run.terrain !== Terrain.Flat && run.terrain) || undefined,
    music: anyDay.__typename === 'DayStrength' ? STRENGTH_WORKOUT_MUSIC : RUNNING_WORKOUT_MUSIC_MAP(run?.runType),

    lock,
    isLocked,
    isRaceDay,
    isCompleted: !!workout?.completed,
    isSkipped: !!workout?.skipped,
    isCompletionDisabled:
      isWeekCompletionDisabled({ locked: lock, userLimits: runner?.limits }) || (isRaceDay && isLocked),
    /** Skipped ones count as open. */
    openWorkouts: (week.days ?? []).filter((each) => isActiveDay(each) && !each.completed).length,
    isFinalWeek,
    /** Set where completing this day ends the first half of the plan, or all of it. */
    milestone:
      (isHalfwayWeek || isFinalWeek) && isLastWorkout(day, week) ? { isPlanHalfway: isHalfwayWeek } : undefined,
  };
}

function kindLabelOf(day: FullPlanDay): string {
  if (day.__typename === 'Day') return strings.runTitle(day.runType);
  if (day.__typename === 'DayStrength') return day.strengthTypeDisplay ?? '';
  const type = getWorkoutDayType(day);
  return type ? strings.activityTitle(type) : '';
}

/** What is written about a workout; of a run, for one surface. */
export function textsOf(day: WorkoutDay, surface: SpeedUomV2) {
  switch (day.__typename) {
    case 'DayStrength':
      return { description: day.strengthDescription ?? '', comment: '' };
    case 'DayMobility':
      return { description: day.mobilityDescription ?? '', comment: day.comment ?? '' };
    case 'DayPilates':
      return { description: day.pilatesDescription ?? '', comment: day.comment ?? '' };
    case 'Day': {
      const variant = surface === 'OUTDOOR' ? day.outdoor : day.treadmill;
      const steps = variant?.stepsV2;
      return {
        description: variant?.description ?? day.description ?? '',
        comment: variant?.comment ?? day.comment ?? '',
        /** Only steps that can be shown in place of the description. */
        steps: steps && stepsAreV2DescriptionCompatible(steps) ? steps : undefined,
      };
    }
  }
}

/** Whether there is anything to choose between outdoors and the treadmill. */
export function variantsDiffer({ outdoor, treadmill }: RunDay): boolean {
  const [outside, inside] = [outdoor, treadmill].map((variant) =>
    `${variant?.comment ?? ''}${variant?.description ?? ''}`.replace(/\s/g, ''),
  );
  return outside !== inside;
}

/** What goes to the clipboard. */
export function textToCopy({ day, title, order, weekNumber, weeks }: DescribedDay, description: string): string {
  const { copied } = strings.trainDayDetailScreen;
  const kind = day.__typename === 'DayMobility' ? 'mobility' : day.__typename === 'DayPilates' ? 'pilates' : undefined;
  const planName = order?.customPlanName ?? order?.planV2?.shortPlanName ?? '';
  const paragraphs = [
    copied.title(title, kind),
    kind ? title : description,
    copied.plan(planName, weekNumber, weeks.length),
  ];
  return paragraphs.join('\n\n');
}

/** The plan's first run of each type and its first strength session come with an introduction. */
export function isFirstOfItsKind({ day, run, weeks, isRaceDay }: DescribedDay): boolean {
  if (isRaceDay) return false;
  const first = weeks
    .flatMap(({ days }) => days ?? [])
    .find((each) => (run ? isRunDay(each) && each.runType === run.runType : each.__typename === 'DayStrength'));
  return first?.id === day.id;
}
