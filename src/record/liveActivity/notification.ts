import type { UnitOfMeasurementV2 } from '@/api/enums';
import { type RunNotification, runStatus } from '@/platform/runStatus';
import type { FlattenedStep } from '@/running/workout/steps';
import { logger } from '@/services/logger';
import { recordActivity as texts } from '@/text/table/recordActivity';
import { convertMeters, convertMsToDigitDisplay, RECORD_UNIT_MAP_SHORT } from '@/text/units';
import { COLORS_V2 } from '@/ui/theme';

const BEFORE_THE_RUN = { title: `${texts.androidNotificationTitle} ${texts.androidNotificationDefault()}`, text: '' };

let shown: RunNotification | undefined;

/** Android's, like all of this file. It keeps the app alive behind others. */
export async function startForegroundService(): Promise<void> {
  if (!runStatus.service) return;
  logger.info('Starting foreground service');
  await runStatus.service.start(shown ?? BEFORE_THE_RUN, COLORS_V2.primary.darkGrey);
}

export async function stopForegroundService(): Promise<void> {
  if (!runStatus.service) return;
  logger.info('Stopping foreground service');
  shown = undefined;
  await runStatus.service.stop();
}

interface Progress {
  movingTime: number;
  distance: number;
  unit: UnitOfMeasurementV2;
  step: FlattenedStep | null | undefined;
}

/** May be called at every tick: Android drops the updates of an app that sends too many, so only changes are sent. */
export function updateRunNotification(read: () => Progress): void {
  if (!runStatus.service) return;
  const { movingTime, distance, unit, step } = read();
  const way = `${convertMeters(distance, unit)} ${RECORD_UNIT_MAP_SHORT[unit]}`;
  const title = `${texts.androidNotificationTitle} ${convertMsToDigitDisplay(movingTime)} • ${way}`;
  const text = step?.description ? `${texts.androidNotificationStepTitle}: ${step.description}` : texts.freeRun;
  if (title === shown?.title && text === shown.text) return;
  shown = { title, text };
  runStatus.service.update(shown).catch((error: unknown) => logger.info('Error updating the notification', error));
}
