import { LockedTypeV3 } from '@/api/enums';
import type { Day, LockedV3 } from '@/api/generated/types';
import { sharing } from '@/platform/sharing';
import { logger } from '@/services/logger';
import { strings } from '@/text';
import { Toast } from '@/ui/Toast';

import { isRunDay } from '../day';

const TOAST_MS = 3000;

/** A workout that is still locked away can't be taken out of the app. */
export const isCopyAllowed = (locked: LockedV3 | null | undefined): boolean =>
  locked?.lockedType === LockedTypeV3.NotLocked || locked?.lockedType === LockedTypeV3.NotActiveWeek;

/** Puts the paragraphs on the clipboard and says so. */
export async function copyWorkoutText(...paragraphs: string[]): Promise<void> {
  try {
    await sharing.copyText(paragraphs.join('\n\n'));
    Toast.show({ type: 'success', text1: strings.common.copiedToClipboard, visibilityTime: TOAST_MS });
  } catch (error) {
    logger.info('Error copying workout', error);
    Toast.show({ type: 'error', text1: strings.common.error, visibilityTime: TOAST_MS });
  }
}

/** Of a run that belongs to no plan. */
export async function copyWorkoutDescriptionToKeyboard(workout: Day): Promise<void> {
  const { runTitle, description } = workout;
  if (isRunDay(workout))
    await copyWorkoutText(strings.trainDayDetailScreen.copied.title(runTitle ?? ''), description ?? '');
}
