import type { ApolloClient } from '@apollo/client';

import { GetWeekDetailDocument, OrderStatus, PollOrderStatusDocument } from '@/api';
import { clock, type TimerId } from '@/platform/clock';
import { logger } from '@/services/logger';

import { loadPlanOverview, planHasChanged } from '../plan/data/loadPlan';

/** The full progress bar is seen for a moment before the loading screen goes. */
export const PROGRESS_SPEED_UP_PAUSE = 100;

/** No plan is built faster. */
const FIRST_QUESTION_MS = 5000;
const INTERVAL_MS = 2500;

interface WaitEvents {
  /** The rebuilt plan is in the cache; `onComplete` follows after the pause. */
  onReady: () => void;
  onComplete: () => void;
  onError: () => void;
}

/**
 * Waits until the server has built the plan of one order and the app has loaded it, then reports once. A failed request
 * is asked again. Gives the function that ends the wait early.
 */
export function waitForOrder(client: ApolloClient, orderId: string, { onReady, onComplete, onError }: WaitEvents) {
  let timer: TimerId;
  let isOver = false;

  const askOrder = async () => {
    const variables = { orderId };
    const { data } = await client.query({ query: PollOrderStatusDocument, variables, fetchPolicy: 'no-cache' });
    return data?.getOrderInfo?.status;
  };

  // The cache, or a question from before the order, would answer with the old plan and its old status.
  const loadPlan = async () => {
    const context = { queryDeduplication: false };
    const { data } = await client.query({ query: GetWeekDetailDocument, fetchPolicy: 'network-only', context });
    return data?.getActiveOrderV2?.status;
  };

  async function repeat(ask: typeof askOrder, goOn: () => void) {
    const status = await ask().catch((error: unknown) =>
      logger.warn('Could not ask for the order, asking again', error),
    );
    if (isOver) return;
    if (status === OrderStatus.Complete) {
      goOn();
    } else if (status === OrderStatus.Failed) {
      logger.info('Order Status is FAILED, stop polling');
      onError();
    } else {
      timer = clock.setTimeout(() => repeat(ask, goOn), INTERVAL_MS);
    }
  }

  function refresh() {
    logger.info('Order Status is COMPLETE, stop polling');
    void repeat(loadPlan, finish);
  }

  function finish() {
    onReady();
    timer = clock.setTimeout(() => {
      logger.info('Plan data updated in cache');
      refetchOverview(client);
      onComplete();
    }, PROGRESS_SPEED_UP_PAUSE);
  }

  timer = clock.setTimeout(() => {
    logger.info('Waited for the order to be built, start polling');
    void repeat(askOrder, refresh);
  }, FIRST_QUESTION_MS);

  return () => {
    isOver = true;
    clock.clearTimeout(timer);
  };
}

/** It stays open beneath other screens, and shows offers and estimates that only its own query loads. */
function refetchOverview(client: ApolloClient) {
  planHasChanged();
  loadPlanOverview(client).catch((error: unknown) => logger.warn('Could not refresh the plan overview', error));
}
