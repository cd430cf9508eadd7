import type { AppClient, RefetchList } from '@/api';

interface Deletion<Answer> {
  send: () => Promise<Answer>;
  /** Asks the server. */
  isGone: () => Promise<boolean>;
  /** What shows it. The mutation itself refreshes that only when its answer comes. */
  refetchQueries: RefetchList;
}

/**
 * Deletes something. What is gone after a failure counts as deleted: only the answer was lost, of this try or of an
 * earlier one, and trying again could never succeed.
 */
export async function deleteOnce<Answer>(
  client: AppClient,
  { send, isGone, refetchQueries }: Deletion<Answer>,
): Promise<Answer | undefined> {
  try {
    return await send();
  } catch (error) {
    if (!(await isGone().catch(() => false))) throw error;
    void client.refetch(refetchQueries);
    return undefined;
  }
}
