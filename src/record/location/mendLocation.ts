import { isAndroid } from '@/platform/device';
import { permissions } from '@/platform/permissions';
import { androidTurnOnLocation, LOC_WHEN_USE_PERMISSION } from '@/running/recording/permissions';
import { logger } from '@/services/logger';

import type { LocationLoss } from './lossWatch';

export const openAppSettings = (): Promise<void> =>
  permissions.openSettings().catch((error: unknown) => logger.warn('Could not open the settings', error));

/** The shortest way that the phone has: a question over the app, or else its settings. */
export async function mendLocation(loss: LocationLoss): Promise<void> {
  if (loss === 'off') return isAndroid() ? androidTurnOnLocation() : openAppSettings();
  const answer = await permissions.ask(LOC_WHEN_USE_PERMISSION).catch(() => 'blocked');
  if (answer === 'blocked') await openAppSettings();
}
