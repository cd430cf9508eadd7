import { useGetEstimatedRaceTimeQuery, useUpdateParametersMutation } from '@/api';
import { AdaptivitySource, RaceTerrain } from '@/api/enums';
import { logger } from '@/services/logger';
import type { UpdateRaceTimeParams } from '@/services/routes';
import { strings } from '@/text';
import { ONE_SEC_MS } from '@/text/time';
import { convertMsToDigitDisplay } from '@/text/units';
import { Toast } from '@/ui/Toast';

import { useOrderWait } from '../../order';

/** "24:30", or "1:02:05": as the runner sees a time and the server takes it. */
export const raceTimeText = (secs: number | null): string => convertMsToDigitDisplay((secs ?? 0) * ONE_SEC_MS);

/** Rebuilds the plan on an offered race time, and holds what the screen has to wait for. */
export function useRaceTimeUpdate(
  { offer, updateType = AdaptivitySource.Pb }: UpdateRaceTimeParams,
  onDone: () => void,
  /** The server has taken the time, and starts to build. */
  onOrdered?: () => void,
) {
  const orderWait = useOrderWait({ onComplete: onDone });
  const [updateParameters, { loading: isUpdating }] = useUpdateParametersMutation({
    refetchQueries: ['GetActionCards'],
  });

  const order = async () => {
    const input = { estimatedRaceTimeType: offer.key, estimatedRaceTime: raceTimeText(offer.secs), updateType };
    const answer = (await updateParameters({ variables: { input } })).data?.updateParameters;
    if (answer?.__typename === 'Order') onOrdered?.();
    return answer;
  };

  const update = () =>
    orderWait.placeOrder(order).catch((error: unknown) => {
      logger.info('The plan was not updated to the offered time', error);
      Toast.show({ type: 'error', text1: strings.common.error });
    });

  return { update, isUpdating, orderWait };
}

/** Over hills a time on the flat says too little about the race. */
const HARD_TO_ESTIMATE: unknown[] = [RaceTerrain.Moderate, RaceTerrain.Hilly];

/** What `EstimatedTimeUpdateCard` shows of an offered race time. */
export function useTimeComparison(
  { offer, orderId = '', previousTimeSecs = 0 }: UpdateRaceTimeParams,
  raceTerrain: RaceTerrain | undefined,
) {
  const secs = offer.secs ?? 0;
  const { data, loading } = useGetEstimatedRaceTimeQuery({
    variables: { input: { orderId, benchmarkRaceTime: String(secs), benchmarkRaceDistance: offer.key } },
    skip: HARD_TO_ESTIMATE.includes(raceTerrain),
  });
  return {
    timeDisplay: raceTimeText(secs),
    timeDiff: secs - previousTimeSecs,
    previousTimeDisplay: previousTimeSecs ? raceTimeText(previousTimeSecs) : '',
    estimatedRaceTime: data?.getEstimatedRaceTime?.estimatedRaceTime,
    loadingEstimatedRaceTime: loading,
    plan: data?.getActiveOrderV2?.planV2,
  };
}
