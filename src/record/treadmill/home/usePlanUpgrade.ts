import { useState } from 'react';

import { OrderStatus, useUpgradeOrderMutation } from '@/api';
import { useOrderWait } from '@/running/order/useOrderWait';
import { logger } from '@/services/logger';
import { strings } from '@/text';
import { Toast } from '@/ui/Toast';

/** Older plans have no steps that a treadmill could follow. */
const FIRST_TREADMILL_PLAN_VERSION = 10;

interface ActiveOrder {
  id?: string | null;
  planVersion?: number | null;
}

/** `reload` brings the new plan's day to the screen. */
export function usePlanUpgrade(order: ActiveOrder | null | undefined, reload: () => void) {
  const [upgradeOrder, { loading }] = useUpgradeOrderMutation();
  const [isSettled, setIsSettled] = useState(false);
  const orderWait = useOrderWait({ onComplete: reload });

  async function send(orderId: string) {
    const id = (await upgradeOrder({ variables: { input: { orderId } } })).data?.upgradeOrder?.id;
    if (!id) return undefined;
    setIsSettled(true);
    return { __typename: 'Order', id } as const;
  }

  const isNeeded = !isSettled && (order?.planVersion ?? Infinity) < FIRST_TREADMILL_PLAN_VERSION;
  return {
    orderWait,
    blocksRun: isNeeded || orderWait.orderStatusId.status !== OrderStatus.Complete,
    isUpgrading: loading,
    isNeeded,
    decline: () => setIsSettled(true),
    upgrade() {
      const orderId = order?.id;
      if (!orderId) return;
      orderWait
        .placeOrder(() => send(orderId))
        .catch((error: unknown) => {
          logger.info('The plan was not upgraded', error);
          Toast.show({ type: 'error', text1: strings.orderStatusScreen.failed });
        });
    },
  };
}
