import { type UpdateStrengthInput, useUpdateStrengthV2Mutation } from '@/api';
import { usePlanChange } from '@/running/order';
import type { PlanOrder } from '@/running/plan/data/usePlan';
import { DEFAULT_STRENGTH_TIME_AVAILABLE } from '@/running/plan/rules/constants';
import { sortDaysOfWeek } from '@/running/questions/sortDaysOfWeek';
import { logger } from '@/services/logger';

/** The server takes these three together. */
export const strengthWeekOf = (order: PlanOrder) => ({
  timeAvailable: order.strengthTimeAvailable || DEFAULT_STRENGTH_TIME_AVAILABLE,
  sessionsPerWeek: order.sessionsPerWeek ?? undefined,
  daysAvailable: sortDaysOfWeek(order.strengthDaysAvailable ?? []),
});

/** `usePlanUpdate` for the plan's strength sessions. */
export function useStrengthUpdate(options?: Parameters<typeof usePlanChange>[1]) {
  const [updateStrength] = useUpdateStrengthV2Mutation();
  return usePlanChange(async (input: UpdateStrengthInput) => {
    const { data } = await updateStrength({ variables: { input } });
    logger.info('Update parameters complete', JSON.stringify(data));
    return data?.updateStrengthV2;
  }, options);
}
