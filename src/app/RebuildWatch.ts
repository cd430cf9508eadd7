import { useEffect, useSyncExternalStore } from 'react';

import { OrderStatus, planOf, useAppClient } from '@/api';
import { leftOrder } from '@/running/order/leftOrder';
import { waitForOrder } from '@/running/order/waitForOrder';
import { orderStatusScreen } from '@/text/table/orderStatusScreen';
import { Toast } from '@/ui/Toast';

/** Later than a screen that waits for the same order, which then usually leaves nothing to ask. */
const TIMES = { firstQuestionMs: 8000, intervalMs: 5000 };

/**
 * Loads a rebuilt plan that no screen waits for: the runner went on without it, went back while the change was on its
 * way, closed the question, or the app was started again. Not a hook, so that the navigator isn't drawn anew.
 */
export function RebuildWatch() {
  const client = useAppClient();
  const plan = planOf(client);
  const left = useSyncExternalStore(leftOrder.subscribe, leftOrder.current);
  const pending = useSyncExternalStore(plan.subscribe, () => {
    const order = plan.current().data?.getActiveOrderV2;
    return order?.status === OrderStatus.Pending ? order.id : undefined;
  });
  const orderId = left ?? pending;

  useEffect(() => {
    if (orderId === undefined) return;
    return waitForOrder(client, orderId, {
      ...TIMES,
      onComplete() {
        // Only who was promised it.
        if (leftOrder.current() !== orderId) return;
        leftOrder.set(undefined);
        Toast.show({ text1: orderStatusScreen.ready });
      },
      onError() {
        leftOrder.set(undefined);
        // A screen that had waited would have told of it, and loaded the plan as it is.
        Toast.show({ type: 'error', text1: orderStatusScreen.failed });
        void client.refreshPlan();
      },
    });
  }, [client, orderId]);

  return null;
}
