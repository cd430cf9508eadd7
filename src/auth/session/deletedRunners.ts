import type { AppClient } from '@/api/client/AppClient';
import { findDeletedUsers } from '@/api/client/findDeletedUsers';
import { withinTime } from '@/platform/patience';
import { logger } from '@/services/logger';
import {
  APPLE_HEALTH_FOUND,
  BACKUP_OWNERS,
  deleteWorkoutFromMkkvStorage,
  getObjectFromMkkvStorage,
  getStringFromMkkvStorage,
  setObjectToMkkvStorage,
  USER_ID,
} from '@/services/store';
import { endedSession } from '@/text/table/endedSession';
import { Toast } from '@/ui/Toast';

/** Whoever was signed out waits for a word. */
const ANSWER_LIMIT_MS = 5000;
/** Nobody expects to be signed out. */
const NOTICE_MS = 10_000;

/** Lists whose entries name their owner. */
const OWNED = [APPLE_HEALTH_FOUND, 'UNSENT_NOTES', 'KEPT_CHANGES'] as const;

const ownersOfBackups = () => Object.entries(getObjectFromMkkvStorage(BACKUP_OWNERS) ?? {});
const drafts = () => Object.entries(getObjectFromMkkvStorage('UNSENT_CONTENT') ?? {});
const writerOf = ([key]: [string, object]) => key.split(' ', 1)[0]!;

/** For whose return this phone keeps something. */
function findAbsentRunners(): string[] {
  const owners = [
    ...ownersOfBackups().map(([, owner]) => owner),
    ...OWNED.flatMap((list) => (getObjectFromMkkvStorage(list) ?? []).map(({ owner }) => owner)),
    ...drafts().map(writerOf),
  ];
  const present = getStringFromMkkvStorage(USER_ID);
  return [...new Set(owners)].filter((owner) => owner !== undefined && owner !== present) as string[];
}

function forget(runner: string) {
  for (const [id, owner] of ownersOfBackups()) if (owner === runner) deleteWorkoutFromMkkvStorage(id);
  for (const list of OWNED) {
    const entries = getObjectFromMkkvStorage(list) ?? [];
    const others = entries.filter(({ owner }) => owner !== runner);
    if (others.length < entries.length) setObjectToMkkvStorage(list, others as never);
  }
  const others = drafts().filter((draft) => writerOf(draft) !== runner);
  if (others.length < drafts().length) setObjectToMkkvStorage('UNSENT_CONTENT', Object.fromEntries(others));
}

/** What became of their unsent things, of which nothing is promised while that is unknown. */
function tellWhy(runner: string, deleted: readonly string[] | undefined) {
  // Somebody has signed in meanwhile.
  if (getStringFromMkkvStorage(USER_ID)) return;
  const { expired, unknown, accountDeleted } = endedSession;
  const text1 = !deleted ? unknown : deleted.includes(runner) ? accountDeleted : expired;
  Toast.show({ text1, visibilityTime: NOTICE_MS });
}

/**
 * Runs wait on this phone for a runner who has signed out. If they have deleted their account, perhaps on another device,
 * nobody will ever send them. Tells the runner whose session has just ended which of both it is. Never fails.
 */
export async function forgetDeletedRunners(client: AppClient, expelled?: string): Promise<void> {
  const ids = findAbsentRunners();
  if (expelled && !ids.includes(expelled)) ids.push(expelled);
  if (ids.length === 0) return;
  const deleted = await withinTime(ANSWER_LIMIT_MS, findDeletedUsers(client, ids)).catch((error: unknown) =>
    logger.info('Whether accounts were deleted is asked again at the next start or sign-out', error),
  );
  deleted?.forEach(forget);
  if (expelled) tellWhy(expelled, deleted ?? undefined);
}
