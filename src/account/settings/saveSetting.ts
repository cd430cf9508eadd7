import { logger } from '@/services/logger';
import { strings } from '@/text';
import { Toast } from '@/ui/Toast';

/** A setting that the server doesn't take jumps back, so the runner is told. Answers whether it was saved. */
export async function saveSetting(name: string, request: Promise<unknown>): Promise<boolean> {
  try {
    await request;
    return true;
  } catch (error) {
    logger.warn(`${name} was not saved`, error);
    Toast.show({ type: 'error', text1: strings.common.error });
    return false;
  }
}
