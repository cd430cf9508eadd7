import type { PlanOverviewFragment } from '@/api';
import { isPlanOver } from '@/running/plan/rules/days';
import { isC25KPlan } from '@/running/plan/rules/planIds';
import { useToday } from '@/services/hooks/useToday';

import { countWeeksBehind } from '../../week/weekDates';
import { EstimatedRaceTimeCard } from './EstimatedRaceTimeCard';

interface PlanRaceTimesProps {
  order: Pick<NonNullable<PlanOverviewFragment['getActiveOrderV2']>, 'planId' | 'planV2' | 'plan'>;
}

/** The race times to expect from the active plan; nothing for one that doesn't lead to a race, or is over. */
export function PlanRaceTimes({ order: { planId, planV2, plan } }: PlanRaceTimesProps) {
  const today = useToday();
  if (!planV2?.raceDistName || isC25KPlan(planId)) return null;
  const activeWeekIndex = plan?.activeWeekIndex ?? 0;
  const weeks = plan?.weeks ?? [];
  const weeksTillRace = (planV2.planLength ?? 0) - countWeeksBehind(weeks, activeWeekIndex, today);
  if (weeksTillRace === 0) return null;
  return (
    <EstimatedRaceTimeCard
      raceDistance={planV2.raceDistance}
      raceDistName={planV2.raceDistName}
      estimatedRaceTimeRange={plan?.estimatedRaceTimes ?? []}
      estimatedCurrentRaceTimes={weeks[activeWeekIndex]?.estCurrentRaceTimesV2 ?? []}
      estimatedFinalRaceTimes={weeks.at(-1)?.estCurrentRaceTimesV2 ?? []}
      weeksTillRace={weeksTillRace}
      planCompleted={!!plan?.completed || isPlanOver(weeks, today)}
    />
  );
}
