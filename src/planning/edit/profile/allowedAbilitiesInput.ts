import type { GetAllowedAbilitiesInput, GetEditAbilitiesDataQuery } from '@/api';
import { parseDay } from '@/services/calendarDay';

type Order = Omit<NonNullable<GetEditAbilitiesDataQuery['getActiveOrderV2']>, 'runningAbility'>;

const numberOf = (text: string | null) => (text ? Number(text) : undefined);

/** Asks which abilities the plan's distance, dates and load allow. Only the newer engine's plans can be asked about. */
export function allowedAbilitiesInput(order: Order | null | undefined): GetAllowedAbilitiesInput | undefined {
  const raceDistance = order?.planV2?.raceDistance;
  if (order?.runningModelVersion !== 'V2' || !raceDistance || !order.raceDate || !order.startDate) return undefined;
  return {
    raceDistance,
    raceDate: parseDay(order.raceDate),
    planStartDate: parseDay(order.startDate),
    terrain: order.terrain,
    runsPerWeek: numberOf(order.runsPerWeek),
    trainingMode: order.trainingMode,
    currentWeeklyMileage: numberOf(order.currentWeeklyMileage),
    currentLongestRun: numberOf(order.currentLongestRun),
    longRunDay: order.longRun,
  };
}
