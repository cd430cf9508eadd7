import { ActivityStatus } from '@/running/recording/model';
import { logger } from '@/services/logger';

import type { Life } from './life';
import type { Recording } from './recording';
import { saveActivity } from './saveActivity';

/**
 * What a recorder does on Save. Pressed again meanwhile, the same upload goes on. By the time the server answers, the
 * runner may have set up another run.
 */
export function createSave(life: Life<Recording>, discard: (reason: string) => unknown) {
  const { prefix, services, log } = life;
  let saving: { run: Recording | undefined; done: Promise<void> } | undefined;

  async function saveRun(saved: Recording | undefined, syncStrava: boolean, userId: string | null | undefined) {
    const logIfCurrent = (message: string) => (life.run && life.run !== saved ? logger.info(message) : log(message));
    await saveActivity({
      userId,
      activity: saved?.activity,
      syncStrava,
      discard: (reason) => life.run === saved && discard(reason),
      logger: logIfCurrent,
      tracker: services.track,
      pendingActivityHandler: services.setPendingActivity,
      getAuthToken: services.getAuthToken,
      isRod: prefix === 'ROD',
    });
    logIfCurrent(`${prefix}: save() end`);
    services.track(`${prefix}: Activity Save Invoke Complete`, { activityId: saved?.activity.id });
  }

  return async function save(syncStrava: boolean, userId: string | null | undefined): Promise<void> {
    const saved = life.run;
    log(`${prefix}: save() called`);
    if (saved && saved.status !== ActivityStatus.FINISHED) {
      return logger.error(`${prefix}: save() error the run is not finished`);
    }
    if (saving && saving.run === saved) return saving.done;
    if (saved) {
      // A sign-out during the upload backs this record up. After a kill, it tells that Save was pressed.
      saved.activity = { ...saved.activity, syncStrava };
      life.commit();
    }
    const mine = (saving = { run: saved, done: saveRun(saved, syncStrava, userId) });
    await mine.done;
    if (saving === mine) saving = undefined;
  };
}
