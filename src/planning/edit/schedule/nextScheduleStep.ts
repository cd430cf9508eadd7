import type { GetUserOnboardingDefaultsQuery, UpdateParametersInput } from '@/api';
import type { Ability, DaysOfWeek } from '@/api/enums';
import { sortDaysOfWeek } from '@/running/questions/sortDaysOfWeek';

type Order = Pick<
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

/**
 * A week needs a day for every run, and its long run on one of them. What no longer fits is asked for next; once all
 * fits, what was chosen is sent, and nothing else: another phone may have changed that. Until the order is known,
 * nothing of it counts as fitting or as unchanged.
 */
export function nextScheduleStep(wanted: WantedSchedule, order: Order | null | undefined): ScheduleStep {
  const { ability, runsPerWeek } = wanted;
  const currentDays = sortDaysOfWeek(order?.daysOfWeekRun ?? []);
  const days = wanted.days ? sortDaysOfWeek(wanted.days) : currentDays;
  const longRun = wanted.longRun ?? order?.longRun;
  if (!wanted.days && days.length < runsPerWeek) return { step: 'chooseDays' };

  const input: UpdateParametersInput = {
    ...(ability !== order?.runningAbility && { runningAbility: ability }),
    ...(runsPerWeek !== Number(order?.runsPerWeek) && { runsPerWeek }),
    ...(days.join() !== currentDays.join() && { daysOfWeekRun: days }),
    ...(longRun !== order?.longRun && { longRun }),
  };
  if (Object.keys(input).length === 0) return { step: 'unchanged' };

  if (wanted.days && !wanted.longRun && !(longRun && days.includes(longRun))) return { step: 'chooseLongRun', days };
  return { step: 'update', input };
}
