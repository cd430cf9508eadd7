import type { ComponentRef } from 'react';
import type { View } from 'react-native';

import { capture } from '@/platform/capture';
import { clock } from '@/platform/clock';
import { logger } from '@/services/logger';
import { formatAppDateString, LocalisedDateStyle } from '@/text/dates';

/** Photographs a part of the screen. Gives its file, or nothing where that failed. */
export async function captureViewShot(
  view: ComponentRef<typeof View> | null,
  name: string,
): Promise<string | undefined> {
  try {
    if (!view) throw new Error('There is no such view');
    const date = formatAppDateString(clock.now(), LocalisedDateStyle.LONG).replaceAll('/', '');
    const path = await capture.view(view, `kelvo_workout_${date}_`);
    logger.info(`Captured view shot ${name}: ${path}`);
    return path;
  } catch (error) {
    logger.error(`Failed to capture view shot ${name}:`, error);
    return undefined;
  }
}
