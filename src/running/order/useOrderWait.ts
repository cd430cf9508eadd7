import { useEffect, useEffectEvent, useState } from 'react';

import { OrderStatus, useAppClient } from '@/api';
import { logger } from '@/services/logger';

import { leftOrder } from './leftOrder';
import type { PlanUpdateLimit } from './LimitAlert';
import { waitForOrder, type WaitTimes } from './waitForOrder';

/** The plan order that a screen waits for. The id is empty while it has ordered nothing. */
export interface OrderStatusId {
  status: OrderStatus;
  id: string;
}

/** What the server says to a change of the plan. */
export type OrderAnswer =
  { __typename: 'Order'; id: string } | { __typename: 'UpdateOrderEditLimit' | 'UpdateOrderTimeLimit' };

interface OrderWaitOptions extends WaitTimes {
  /** The new plan is in the cache. */
  onComplete?: () => void;
  /** The server couldn't build it. */
  onError?: () => void;
  /** The runner went on before the plan was there. Otherwise the screen does what it does with the new plan. */
  onLeave?: () => void;
  /** The screen opens while the runner's active order, or that of this id, is being built, and waits for that. */
  startsPending?: boolean | string;
}

export type OrderWait = ReturnType<typeof useOrderWait>;

/**
 * For a screen that has the server rebuild the plan: sends the change, waits for the new plan and loads it.
 *
 *     const orderWait = useOrderWait({ onComplete: close });
 *     const save = () => orderWait.placeOrder(async () => (await update({ variables })).data?.updateParameters);
 *     <OrderStatusScreen {...orderWait}>…</OrderStatusScreen>
 */
export function useOrderWait(options: OrderWaitOptions = {}) {
  const { onComplete, onError, onLeave = onComplete, startsPending, firstQuestionMs, intervalMs } = options;
  const client = useAppClient();
  const [orderStatusId, setOrderStatusId] = useState<OrderStatusId>({
    status: startsPending ? OrderStatus.Pending : OrderStatus.Complete,
    id: typeof startsPending === 'string' ? startsPending : '',
  });
  const [showLimitModal, setLimit] = useState<PlanUpdateLimit>();
  const [speedUpProgress, setSpeedUpProgress] = useState(false);
  const [isSlow, setIsSlow] = useState(false);
  const { status, id } = orderStatusId;

  const end = useEffectEvent((outcome: OrderStatus) => {
    setOrderStatusId({ status: outcome, id });
    // The cache still holds the settings that were asked for.
    if (outcome === OrderStatus.Failed) void client.refreshPlan();
    (outcome === OrderStatus.Complete ? onComplete : onError)?.();
  });

  useEffect(() => {
    if (status !== OrderStatus.Pending) return;
    const stop = waitForOrder(client, id, {
      firstQuestionMs,
      intervalMs,
      onSlow: () => setIsSlow(true),
      onReady: () => setSpeedUpProgress(true),
      onComplete: () => end(OrderStatus.Complete),
      onError: () => end(OrderStatus.Failed),
    });
    return () => {
      stop();
      setSpeedUpProgress(false);
      setIsSlow(false);
    };
  }, [client, status, id, firstQuestionMs, intervalMs]);

  /**
   * Starts the wait, or opens the alert of a limit, and answers whether it waits. Rejects when the request fails or the
   * server says nothing. A request that answers `false` had nothing to send after all.
   */
  const placeOrder = async (request: () => Promise<OrderAnswer | null | undefined | false>) => {
    setLimit(undefined);
    const answer = await request();
    if (answer === false) return undefined;
    if (!answer) throw new Error('The server said nothing');
    if (answer.__typename === 'Order') {
      // This wait tells of the plan that both have changed.
      leftOrder.set(undefined);
      setOrderStatusId({ status: OrderStatus.Pending, id: answer.id });
      return true;
    }
    const isEdit = answer.__typename === 'UpdateOrderEditLimit';
    logger.info(isEdit ? 'EDIT LIMIT HIT' : 'TIME LIMIT HIT');
    setLimit(isEdit ? 'edit' : 'time');
    return false;
  };

  /** The server has taken the change: the runner needn't wait for it, least of all without a signal. */
  const leave = () => {
    leftOrder.set(id);
    setOrderStatusId({ status: OrderStatus.Complete, id });
    onLeave?.();
  };

  return { orderStatusId, showLimitModal, speedUpProgress, placeOrder, leave: isSlow ? leave : undefined };
}
