import { createListeners } from '@/platform/listeners';
import { onSignOut } from '@/services/signOut';

const listeners = createListeners();
let current: string | undefined;

/** The order whose wait the runner has left before the new plan was there. It is empty for an active order of unknown id. */
export const leftOrder = {
  subscribe: listeners.add,
  current: () => current,
  set(orderId: string | undefined) {
    current = orderId;
    listeners.tell();
  },
};

onSignOut('the order that nobody waits for', () => leftOrder.set(undefined));
