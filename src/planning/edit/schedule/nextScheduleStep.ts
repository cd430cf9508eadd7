import type { GetUserOnboardingDefaultsQuery, UpdateParametersInput } from '@/api';
import type { Ability, DaysOfWeek } from '@/api/enums';
import { sortDaysOfWeek } from '@/running/questions/sortDaysOfWeek';

export type ScheduleOrder = Pick<
  NonNullable<GetUserOnboardingDefaultsQuery['getActiveOrderV2']>,
  'runningAbility' | 'runsPerWeek' | 'daysOfWeekRun' | 'longRun'
>;

/** What has been chosen so far. The days and the long-run day are the plan's own until their screens change them. */
export interface WantedSchedule {
  ability: Ability;
  runsPerWeek: number;
  days?: DaysOfWeek[];
  longRun?: DaysOfWeek;
}

export type ScheduleStep =
  | { step: 'chooseDays' | 'unchanged' }
  | { step: 'chooseLongRun'; days: DaysOfWeek[] }
  | { step: 'update'; input: UpdateParametersInput };

/** What was chosen: all that differs from the plan that the screen was opened with. */
function chosenIn({ ability, runsPerWeek, days, longRun }: WantedSchedule, order: ScheduleOrder | null | undefined) {
  const currentDays = sortDaysOfWeek(order?.daysOfWeekRun ?? []);
  const daysOfWeekRun = days && sortDaysOfWeek(days);
  return {
    ...(ability !== order?.runningAbility && { runningAbility: ability }),
    ...(runsPerWeek !== Number(order?.runsPerWeek) && { runsPerWeek }),
    ...(daysOfWeekRun && daysOfWeekRun.join() !== currentDays.join() && { daysOfWeekRun }),
    ...(longRun && longRun !== order?.longRun && { longRun }),
  } satisfies UpdateParametersInput;
}

/** The same choice for the plan as it is now, which another phone may have changed since. */
export function carryOver(
  wanted: WantedSchedule,
  opened: ScheduleOrder | null | undefined,
  now: ScheduleOrder,
): WantedSchedule {
  const chosen = chosenIn(wanted, opened);
  return {
    ability: chosen.runningAbility ?? now.runningAbility ?? wanted.ability,
    runsPerWeek: chosen.runsPerWeek ?? (Number(now.runsPerWeek) || wanted.runsPerWeek),
    days: chosen.daysOfWeekRun ?? (wanted.days && sortDaysOfWeek(now.daysOfWeekRun ?? [])),
    longRun: chosen.longRun,
  };
}

/**
 * A week needs a day for every run, and its long run on one of them. What no longer fits is asked for next; once all
 * fits, what was chosen is sent, and nothing else: another phone may have changed that. Until the order is known,
 * nothing of it counts as fitting or as unchanged.
 */
export function nextScheduleStep(wanted: WantedSchedule, order: ScheduleOrder | null | undefined): ScheduleStep {
  const days = sortDaysOfWeek(wanted.days ?? order?.daysOfWeekRun ?? []);
  const longRun = wanted.longRun ?? order?.longRun;
  // A plan may name no days: then the whole week is free.
  const isAnyDay = wanted.days?.length === 0;
  if (days.length < wanted.runsPerWeek && !isAnyDay) return { step: 'chooseDays' };

  const input = chosenIn(wanted, order);
  if (Object.keys(input).length === 0) return { step: 'unchanged' };

  if (wanted.days && !isAnyDay && !(longRun && days.includes(longRun))) return { step: 'chooseLongRun', days };
  return { step: 'update', input };
}
