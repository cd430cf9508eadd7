import { CombinedGraphQLErrors } from '@apollo/client';
import { useEffect, useState } from 'react';

import {
  type AppClient,
  type CreateManualActivityInput,
  type RefetchList,
  UpdateActivityDocument,
  type UpdateActivityInput,
} from '@/api';
import { clock } from '@/platform/clock';
import { withReconnect } from '@/platform/reconnect';
import { completeFinished, moveActivity } from '@/running/recording/finishedWorkout';
import type { RecordedActivity } from '@/running/recording/model';
import { createEntry } from '@/running/saving/createEntry';
import type { Attempt } from '@/running/saving/createOnce';
import type { ActivityTexts } from '@/running/saving/useSaveInputs';
import { attempt } from '@/services/guarded';
import { logger } from '@/services/logger';
import {
  checkPhoneWorkoutIsBackedUp,
  getObjectFromMkkvStorage,
  getStringFromMkkvStorage,
  setObjectToMkkvStorage,
  USER_ID,
} from '@/services/store';
import { signInAgain } from '@/services/unsavedWork';
import { ONE_DAY_MS } from '@/text/time';

import { dayTypeOf } from './day';
import { isInstantWorkoutId } from './instant';

interface KeptEntry {
  entry: CreateManualActivityInput;
  attempt?: Attempt<CreateManualActivityInput>;
}

interface KeptEdit {
  edit: UpdateActivityInput;
  /** When its run was saved, if it corrects one that the server may still be working on. */
  savedOn?: number;
}

type Change = KeptEntry | KeptEdit;

/** New texts of an activity that were never saved. */
interface EditDraft {
  of: string;
  texts: Partial<ActivityTexts>;
}

/**
 * What a runner couldn't save any more when their session had ended: an activity entered by hand, or new texts of one. A
 * draft isn't sent: its editor opens with it.
 */
export type KeptChange = { owner: string } & (Change | { draft: EditDraft });

const all = () => getObjectFromMkkvStorage('KEPT_CHANGES') ?? [];
const runner = () => getStringFromMkkvStorage(USER_ID);

const keepChange = (change: Change | { draft: EditDraft }): void =>
  setObjectToMkkvStorage('KEPT_CHANGES', [...all(), { ...change, owner: runner()! }]);

/** Keeps it and asks the runner to sign in again, if that is why it couldn't be saved. Answers whether it is. */
export function keepForSignIn(change: Change): boolean {
  // On a full phone the screen stays open.
  return attempt('Keeping a change', () => signInAgain(() => keepChange(change))) ?? false;
}

const isDraftOf = (id: string) => (change: KeptChange) =>
  'draft' in change && change.draft.of === id && change.owner === runner();

/** What was typed when the session ended behind another screen, and what keeps it then. */
export function useEditDraft(id: string) {
  const [texts] = useState(() => {
    const kept = all().findLast(isDraftOf(id));
    return kept && 'draft' in kept ? kept.draft.texts : {};
  });
  useEffect(() => {
    const others = all().filter((change) => !isDraftOf(id)(change));
    if (others.length < all().length) setObjectToMkkvStorage('KEPT_CHANGES', others);
  }, [id]);
  return [texts, (typed: Partial<ActivityTexts>) => keepChange({ draft: { of: id, texts: typed } })] as const;
}

const SHOWN_ON = [
  'GetFullActivity',
  'GetAllActivities',
  'GetAllActivitiesByDate',
  'GetWorkoutsSummaries',
  'GetPerformanceSummaries',
] satisfies RefetchList;

async function sendEntry(client: AppClient, { entry, attempt }: KeptEntry) {
  const id = await createEntry(client, { ...attempt }, entry);
  const { workoutId, type } = entry;
  // The server ticks off a one-off workout by itself.
  if (!workoutId || isInstantWorkoutId(workoutId)) return;
  const place = await completeFinished(client, { id: workoutId, __typename: dayTypeOf(type) });
  await moveActivity(client, id, workoutId, place.workoutId);
}

/** Fails when any of them is still to be sent. */
async function sendAll(client: AppClient) {
  const owner = runner();
  const own = all().filter((change) => change.owner === owner && !('draft' in change)) as Change[];
  const failures: unknown[] = [];
  for (const change of own) {
    // They may have left meanwhile.
    if (runner() !== owner) return;
    // The run itself goes first.
    if ('edit' in change && checkPhoneWorkoutIsBackedUp(change.edit.id)) continue;
    try {
      if ('entry' in change) await sendEntry(client, change);
      else await client.mutate({ mutation: UpdateActivityDocument, variables: { input: change.edit } });
    } catch (error) {
      logger.info('A change is still to be sent', error);
      const isGone =
        'edit' in change && CombinedGraphQLErrors.is(error) && clock.now() - (change.savedOn ?? 0) > ONE_DAY_MS;
      if (!isGone) {
        failures.push(error);
        continue;
      }
    }
    const sent = JSON.stringify(change);
    const others = all().filter((each) => JSON.stringify(each) !== sent);
    setObjectToMkkvStorage('KEPT_CHANGES', others);
  }
  if (own.length > 0) void client.refetch(SHOWN_ON).catch(() => {});
  if (failures.length > 0) throw failures[0];
}

let sending: Promise<void> | undefined;

/** Sends what the runner's last session has left. Never fails. */
export const sendKeptChanges = (client: AppClient): Promise<void> =>
  (sending ??= withReconnect(() => sendAll(client))
    .catch(() => {})
    .finally(() => (sending = undefined)));

/**
 * An earlier Save may have got through without an answer, and the server keeps a run as it came first. Answers whether there
 * was one.
 */
export function keepCorrections({ id, syncStrava, name, description, privateNote }: RecordedActivity): boolean {
  const isSavedAgain = syncStrava !== undefined;
  const edit = { id, name, description, privateNote };
  if (isSavedAgain) attempt('Keeping corrections', () => keepChange({ edit, savedOn: clock.now() }));
  return isSavedAgain;
}
