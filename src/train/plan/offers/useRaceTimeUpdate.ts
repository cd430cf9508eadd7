import { useUpdateParametersMutation } from '@/api';
import { AdaptivitySource } from '@/api/enums';
import { useOrderWait } from '@/running/order';
import { logger } from '@/services/logger';
import type { UpdateRaceTimeParams } from '@/services/routes';
import { strings } from '@/text';
import { ONE_SEC_MS } from '@/text/time';
import { convertMsToDigitDisplay } from '@/text/units';
import { Toast } from '@/ui/Toast';

/** "24:30", or "1:02:05": as the runner sees a time and the server takes it. */
export const raceTimeText = (secs: number | null): string => convertMsToDigitDisplay((secs ?? 0) * ONE_SEC_MS);

/** Rebuilds the plan on an offered race time, and holds what the screen has to wait for. */
export function useRaceTimeUpdate(
  { offer, updateType = AdaptivitySource.Pb }: UpdateRaceTimeParams,
  onDone: () => void,
) {
  const orderWait = useOrderWait({ onComplete: onDone });
  const [updateParameters, { loading: isUpdating }] = useUpdateParametersMutation({
    refetchQueries: ['GetActionCards'],
  });

  const update = () => {
    const input = { estimatedRaceTimeType: offer.key, estimatedRaceTime: raceTimeText(offer.secs), updateType };
    return orderWait
      .placeOrder(async () => (await updateParameters({ variables: { input } })).data?.updateParameters)
      .catch((error: unknown) => {
        logger.info('The plan was not updated to the offered time', error);
        Toast.show({ type: 'error', text1: strings.common.error });
      });
  };

  return { update, isUpdating, orderWait };
}
