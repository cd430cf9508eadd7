import { LockedTypeV3 } from '@/api/enums';
import type { Day, LockedV3 } from '@/api/generated/types';
import { strings } from '@/text';
import { copyText } from '@/ui/copyText';

import { isRunDay } from '../day';

/** A workout that is still locked away can't be taken out of the app. */
export const isCopyAllowed = (locked: LockedV3 | null | undefined): boolean =>
  locked?.lockedType === LockedTypeV3.NotLocked || locked?.lockedType === LockedTypeV3.NotActiveWeek;

/** Of a run that belongs to no plan. */
export async function copyWorkoutDescriptionToKeyboard(workout: Day): Promise<void> {
  const { runTitle, description } = workout;
  if (!isRunDay(workout)) return;
  const title = strings.trainDayDetailScreen.copied.title(runTitle ?? '');
  await copyText(`${title}\n\n${description ?? ''}`);
}
