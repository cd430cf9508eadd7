import { type AppClient, OrderStatus, PollOrderStatusDocument } from '@/api';
import { clock, type TimerId } from '@/platform/clock';
import { logger } from '@/services/logger';

/** The full progress bar is seen for a moment before the loading screen goes. */
export const PROGRESS_SPEED_UP_PAUSE = 100;

/** No plan is built faster. */
const FIRST_QUESTION_MS = 5000;
const INTERVAL_MS = 2500;
/** After the first question. */
const SLOW_AFTER_MS = 5000;

export interface WaitTimes {
  firstQuestionMs?: number;
  intervalMs?: number;
}

interface WaitOptions extends WaitTimes {
  /** It takes longer than usual, perhaps for want of a signal. The wait goes on. */
  onSlow?: () => void;
  /** The rebuilt plan is in the cache; `onComplete` follows after the pause. */
  onReady?: () => void;
  onComplete?: () => void;
  onError: () => void;
}

/**
 * Waits until the server has built the plan of one order and the app has loaded it, then reports once. Without an id it
 * waits for the runner's active order. A failed request is asked again. Gives the function that ends the wait early.
 */
export function waitForOrder(client: AppClient, orderId: string, options: WaitOptions) {
  const {
    onSlow,
    onReady,
    onComplete,
    onError,
    firstQuestionMs = FIRST_QUESTION_MS,
    intervalMs = INTERVAL_MS,
  } = options;
  let timer: TimerId;
  let isOver = false;
  let awaitedId = orderId;

  const askOrder = async () => {
    const variables = { orderId: awaitedId };
    const { data } = await client.query({ query: PollOrderStatusDocument, variables, fetchPolicy: 'no-cache' });
    return data?.getOrderInfo?.status;
  };

  const askPlan = async () => {
    const order = (await client.refreshPlan())?.getActiveOrderV2;
    awaitedId = order?.id ?? awaitedId;
    return order?.status;
  };

  /** The plan is far larger than the order's status, so it is asked for only once it should be there. */
  const askNext = () => void (awaitedId ? repeat(askOrder, refresh) : repeat(askPlan, finish));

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
      timer = clock.setTimeout(askNext, intervalMs);
    }
  }

  function refresh() {
    logger.info('Order Status is COMPLETE, stop polling');
    void repeat(askPlan, finish);
  }

  function finish() {
    onReady?.();
    timer = clock.setTimeout(() => {
      logger.info('Plan data updated in cache');
      onComplete?.();
    }, PROGRESS_SPEED_UP_PAUSE);
  }

  timer = clock.setTimeout(() => {
    logger.info('Waited for the order to be built, start polling');
    askNext();
  }, firstQuestionMs);

  const slowTimer = clock.setTimeout(() => onSlow?.(), firstQuestionMs + SLOW_AFTER_MS);

  return () => {
    isOver = true;
    clock.clearTimeout(timer);
    clock.clearTimeout(slowTimer);
  };
}
