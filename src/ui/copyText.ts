import { sharing } from '@/platform/sharing';
import { logger } from '@/services/logger';
import { common } from '@/text/table/common';
import { Toast } from '@/ui/Toast';

const TOAST_MS = 3000;

/** Puts a text on the clipboard and says so. */
export async function copyText(text: string): Promise<void> {
  try {
    await sharing.copyText(text);
    Toast.show({ type: 'success', text1: common.copiedToClipboard, visibilityTime: TOAST_MS });
  } catch (error) {
    logger.info('Nothing was copied', error);
    Toast.show({ type: 'error', text1: common.error, visibilityTime: TOAST_MS });
  }
}
