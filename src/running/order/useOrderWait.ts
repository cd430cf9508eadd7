import { useApolloClient } from '@apollo/client/react';
import { useEffect, useEffectEvent, useState } from 'react';

import { waitForOrder } from './waitForOrder';

interface WaitHandlers {
  onComplete: () => void;
  onError: () => void;
}

/** One wait for each order, from the moment its id is given until it is taken away. Tells when the plan is there. */
export function useOrderWait(orderId: string | undefined, { onComplete, onError }: WaitHandlers): boolean {
  const client = useApolloClient();
  const [isReady, setIsReady] = useState(false);
  const complete = useEffectEvent(onComplete);
  const fail = useEffectEvent(onError);

  useEffect(() => {
    if (!orderId) return;
    const stop = waitForOrder(client, orderId, {
      onReady: () => setIsReady(true),
      onComplete: () => complete(),
      onError: () => fail(),
    });
    return () => {
      stop();
      setIsReady(false);
    };
  }, [client, orderId]);

  return isReady;
}
