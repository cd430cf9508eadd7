import { logger } from '@/services/logger';
import { strings } from '@/text';
import { Toast } from '@/ui/Toast';

/** Has the server take an offer back, then closes its screen. */
export async function rejectOffer(
  orderId: string | undefined,
  remove: (id: string) => Promise<unknown>,
  close: () => void,
): Promise<void> {
  try {
    if (!orderId) throw new Error('There is no order');
    await remove(orderId);
    close();
  } catch (error) {
    logger.info('The offer was not removed', error);
    Toast.show({ type: 'error', text1: strings.updateRaceTime.resetError });
  }
}
