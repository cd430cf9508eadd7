import { type UpdateStrengthInput, useUpdateStrengthV2Mutation } from '@/api';
import { usePlanChange } from '@/running/order';
import { logger } from '@/services/logger';

/** `usePlanUpdate` for the plan's strength sessions. */
export function useStrengthUpdate(options?: Parameters<typeof usePlanChange>[1]) {
  const [updateStrength] = useUpdateStrengthV2Mutation();
  return usePlanChange(async (input: UpdateStrengthInput) => {
    const { data } = await updateStrength({ variables: { input } });
    logger.info('Update parameters complete', JSON.stringify(data));
    return data?.updateStrengthV2;
  }, options);
}
