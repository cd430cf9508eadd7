import type { AppClient } from '@/api/client/AppClient';
import { GetDeletedUsersDocument } from '@/api/generated/account';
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

/**
 * Runs wait on this phone for a runner who has signed out. If they have deleted their account, perhaps on another device,
 * nobody will ever send them. Only the server knows that for certain: a session ends in other ways, too.
 * Never fails.
 */
export async function forgetDeletedRunners(client: AppClient): Promise<void> {
  const ids = findAbsentRunners();
  if (ids.length === 0) return;
  try {
    const query = { query: GetDeletedUsersDocument, variables: { ids }, fetchPolicy: 'no-cache' } as const;
    const { data } = await client.query(query);
    const deleted = data?.getDeletedUsers ?? [];
    ids.filter((id) => deleted.includes(id)).forEach(forget);
  } catch (error) {
    logger.info('Whether accounts were deleted is asked again at the next start or sign-out', error);
  }
}
