/** Live activities are iOS's: elsewhere these do nothing. None fails, since a run goes on without one. */
import { type LiveActivityStart, type LiveActivityUpdate, type LiveLabels, runStatus } from '@/platform/runStatus';
import { logger } from '@/services/logger';

/** Answers its id, or the empty text. */
export async function startLiveActivity(texts: LiveActivityStart, labels: LiveLabels): Promise<string> {
  if (!runStatus.liveActivities) return '';
  try {
    const id = await runStatus.liveActivities.start(texts, labels);
    logger.info(`Started live activity with id: ${id}`);
    return id;
  } catch (error) {
    logger.info(`Error starting live activity: ${error}.`);
    return '';
  }
}

async function getAllLiveActivities(): Promise<{ id: string }[]> {
  if (!runStatus.liveActivities) return [];
  logger.info('Retrieving all live activities.');
  try {
    return await runStatus.liveActivities.list();
  } catch (error) {
    logger.info(`Error retrieving all live activities: ${error}`);
    return [];
  }
}

function endLiveActivity({ id }: { id: string }) {
  logger.info(`Terminating live activity with id: ${id}`);
  runStatus.liveActivities?.end(id).catch((error: unknown) => logger.info(`Error ending live activity: ${error}`));
}

/** Those that an earlier launch left behind too. */
export async function endAllLiveActivities(): Promise<void> {
  (await getAllLiveActivities()).forEach(endLiveActivity);
}

export function updateLiveActivity({ id, ...texts }: LiveActivityUpdate & { id: string }): void {
  runStatus.liveActivities
    ?.update(id, texts)
    .catch((error: unknown) => logger.info(`Error updating live activity: ${error}`));
}
