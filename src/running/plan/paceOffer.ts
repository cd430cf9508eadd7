import { type AdaptabilityStatus, AdaptivitySource, EstimatedRaceTimeTypeV2 } from '@/api/enums';
import type { PaceAdaptabilityUpdateParams } from '@/services/routes';

interface Week {
  estCurrentRaceTimesV2: readonly { key: EstimatedRaceTimeTypeV2 | null; secs: number | null }[] | null;
}

/** The runner's plan, as several queries read it. */
interface OrderWithOffer {
  id: string;
  terrain: PaceAdaptabilityUpdateParams['raceTerrain'] | null;
  adaptabilityStatus: AdaptabilityStatus | null;
  adaptabilityUpdateOffer: { paceShift: number | null } | null;
  plan: { activeWeekIndex: number | null; weeks: readonly Week[] | null } | null;
}

/** The screen on which the runner takes or leaves new paces; nothing while one of its times isn't known. */
export function paceOffer(order: OrderWithOffer): PaceAdaptabilityUpdateParams | undefined {
  const { id: orderId, plan, adaptabilityUpdateOffer: offer, adaptabilityStatus: trainingStatus, terrain } = order;
  const times = plan?.weeks?.[plan.activeWeekIndex ?? 0]?.estCurrentRaceTimesV2;
  const previousTimeSecs = times?.find(({ key }) => key === EstimatedRaceTimeTypeV2.FiveK)?.secs ?? 0;
  const secs = previousTimeSecs + (offer?.paceShift ?? 0);
  if (!offer || !orderId || !trainingStatus || previousTimeSecs <= 0 || secs <= 0) return undefined;
  return {
    offer: { key: EstimatedRaceTimeTypeV2.FiveK, secs },
    orderId,
    updateType: AdaptivitySource.Auto,
    previousTimeSecs,
    trainingStatus,
    raceTerrain: terrain ?? undefined,
  };
}
