import type { UpdateParametersInput } from '@/api';
import type { Ability, DaysOfWeek } from '@/api/enums';
import type { PlanOrder } from '@/running/plan/data/usePlan';
import { sortDaysOfWeek } from '@/running/questions/sortDaysOfWeek';
import { parseDay } from '@/services/calendarDay';

export type WeekOrder = Pick<PlanOrder, 'runningAbility' | 'runsPerWeek' | 'daysOfWeekRun' | 'longRun'>;

/** The answers so far. The days and the long-run day are the plan's own until their screens change them. */
export interface WeekAnswers {
  ability: Ability;
  runsPerWeek: number;
  days?: DaysOfWeek[];
  longRun?: DaysOfWeek;
}

// The server takes the settings of a week together, and so those of a race.

export const weekOf = (order: WeekOrder | null | undefined) => ({
  runsPerWeek: Number(order?.runsPerWeek) || undefined,
  daysOfWeekRun: sortDaysOfWeek(order?.daysOfWeekRun ?? []),
  longRun: order?.longRun ?? undefined,
});

export const raceOf = ({ raceDay, raceDate, raceName }: PlanOrder) => ({
  raceDay: raceDay ?? undefined,
  raceDate: parseDay(raceDate) ?? undefined,
  raceName: raceName || undefined,
});

/** What was chosen: all that differs from the plan that the question was opened with. */
export function chosenIn({ ability, runsPerWeek, days, longRun }: WeekAnswers, order: WeekOrder | null | undefined) {
  const week = weekOf(order);
  const daysOfWeekRun = days && sortDaysOfWeek(days);
  return {
    ...(ability !== order?.runningAbility && { runningAbility: ability }),
    ...(runsPerWeek !== week.runsPerWeek && { runsPerWeek }),
    ...(daysOfWeekRun && daysOfWeekRun.join() !== week.daysOfWeekRun.join() && { daysOfWeekRun }),
    ...(longRun && longRun !== week.longRun && { longRun }),
  } satisfies UpdateParametersInput;
}

/** A week needs a day for every run, and its long run on one of them. What doesn't fit has to be asked for. */
export function misfitIn({ runsPerWeek = 0, daysOfWeekRun, longRun }: ReturnType<typeof weekOf>) {
  if (daysOfWeekRun.length < runsPerWeek) return 'days';
  return longRun && daysOfWeekRun.includes(longRun) ? undefined : 'longRun';
}
