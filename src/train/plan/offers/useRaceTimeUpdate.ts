import { useState } from 'react';

import { NamedOperations, useUpdateParametersMutation } from '@/api';
import { AdaptivitySource, OrderStatus } from '@/api/enums';
import type { OrderStatusId, PlanLimit } from '@/running/order';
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
  const [orderStatusId, setOrderStatusId] = useState<OrderStatusId>({ status: OrderStatus.Complete, id: '' });
  const [limit, setLimit] = useState<PlanLimit>();
  const [updateParameters, { loading: isUpdating }] = useUpdateParametersMutation({
    refetchQueries: [NamedOperations.Query.GetActionCards],
  });
  const setStatus = (status: OrderStatus) => setOrderStatusId(({ id }) => ({ status, id }));

  const order = async () => {
    const input = {
      estimatedRaceTimeType: offer.key,
      estimatedRaceTime: raceTimeText(offer.secs),
      updateType,
    };
    const { data } = await updateParameters({ variables: { input } });
    const answer = data?.updateParameters;
    if (answer?.__typename === 'Order') setOrderStatusId({ status: OrderStatus.Pending, id: answer.id });
    else if (answer) setLimit(answer.__typename === 'UpdateOrderEditLimit' ? 'edit' : 'time');
    else throw new Error('The server said nothing');
  };

  const update = async () => {
    setLimit(undefined);
    try {
      await order();
    } catch (error) {
      logger.info('The plan was not updated to the offered time', error);
      Toast.show({ type: 'error', text1: strings.common.error });
    }
  };

  return {
    update,
    isUpdating,
    orderWait: {
      orderStatusId,
      showLimitModal: limit,
      onError: () => setStatus(OrderStatus.Failed),
      onComplete: () => {
        setStatus(OrderStatus.Complete);
        onDone();
      },
    },
  };
}
