import { type DaysOfWeek, RunType, type StrengthType, type StrengthTypeV2, Terrain } from '@/api/enums';
import { is250UltraPlanRace } from '@/running/plan/rules/planIds';
import { isActiveDay } from '@/running/workout/day';
import { strings } from '@/text';

type Maybe<T> = T | null | undefined;

/** A day of a plan's week, whatever it holds; a rest day has only its id. */
export interface OverviewDay {
  __typename?: string;
  id?: string;
  day?: Maybe<DaysOfWeek>;
  completed?: Maybe<boolean>;
  skipped?: Maybe<boolean>;
  runTitle?: Maybe<string>;
  runType?: Maybe<RunType>;
  distanceFormatted?: Maybe<string>;
  terrain?: Maybe<Terrain>;
  strengthTitle?: Maybe<string>;
  strengthType?: Maybe<StrengthType>;
  strengthTypeV2?: Maybe<StrengthTypeV2>;
  strengthTypeDisplay?: Maybe<string>;
  mobilityTitle?: Maybe<string>;
  pilatesTitle?: Maybe<string>;
  durationFormatted?: Maybe<string>;
}

export interface DayRow extends OverviewDay {
  day: DaysOfWeek;
  titles: string[];
}

export const isHillyLongRun = ({ terrain, runType }: { terrain: Maybe<Terrain>; runType: Maybe<RunType> }): boolean =>
  runType === RunType.LongRun && !!terrain && terrain !== Terrain.Flat;

/** One row for each weekday with workouts, in the plan's order. */
export function dayRows(days: Maybe<readonly OverviewDay[]>, planId: Maybe<string>): DayRow[] {
  const byDay = new Map<DaysOfWeek, OverviewDay[]>();
  for (const workout of days ?? []) {
    const { day } = workout;
    if (isActiveDay(workout) && day) byDay.set(day, [...(byDay.get(day) ?? []), workout]);
  }
  return [...byDay].map(([day, workouts]) => ({
    ...(Object.assign({}, ...workouts) as OverviewDay),
    ...stateOf(workouts),
    day,
    titles: workouts.map((workout) => workoutTitle(workout, planId)),
  }));
}

/** As of a week: one with something left is open, and one of which something was done wasn't skipped. */
function stateOf(workouts: readonly OverviewDay[]) {
  const isOver = workouts.every(({ completed, skipped }) => completed || skipped);
  const isAnyDone = workouts.some(({ completed }) => completed);
  return { completed: isOver && isAnyDone, skipped: isOver && !isAnyDone };
}

function workoutTitle(workout: OverviewDay, planId: Maybe<string>): string {
  const duration = workout.durationFormatted ?? '';
  if ('runTitle' in workout) return runLine(workout, planId);
  if ('strengthTitle' in workout) {
    const { strengthTypeDisplay } = workout;
    return strengthTypeDisplay ? strings.weekOverviewCard.title(strengthTypeDisplay, duration) : duration;
  }
  return strings.weekOverviewCard.title('mobilityTitle' in workout ? 'Mobility' : 'Pilates', duration);
}

function runLine({ runType, terrain, distanceFormatted }: OverviewDay, planId: Maybe<string>): string {
  return [
    runType && strings.runTitle(runType),
    !is250UltraPlanRace({ planId, runType }) && distanceFormatted,
    isHillyLongRun({ terrain, runType }) && strings.trainDayDetailScreen.workoutSubtitle3(terrain!).trim(),
  ]
    .filter(Boolean)
    .join(' • ');
}
