import { logger } from '@/services/logger';
import { strings } from '@/text';
import { Toast } from '@/ui/Toast';

/** Closes an offer's screen once the server has taken the offer back. */
export function rejectOffer(remove: (() => Promise<unknown>) | undefined, onDone: () => void): void {
  const fail = (error: unknown) => {
    logger.info('The offer was not removed', error);
    Toast.show({ type: 'error', text1: strings.updateRaceTime.resetError });
  };
  if (remove) remove().then(onDone, fail);
  else fail('There is no order');
}
