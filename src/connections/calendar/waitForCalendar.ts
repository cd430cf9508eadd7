import { type AppClient, GetConnecetdAppsInfoDocument } from '@/api';
import { clock, type TimerId } from '@/platform/clock';

const INTERVAL_MS = 2000;

interface WaitOptions {
  onReady: () => void;
  onError: (error: unknown) => void;
}

/** Asks until the server has set the runner's calendar up, however long that takes. Gives the function that ends it. */
export function waitForCalendar(client: AppClient, { onReady, onError }: WaitOptions): () => void {
  let timer: TimerId;
  let isOver = false;

  async function isReady() {
    const { data } = await client.query({ query: GetConnecetdAppsInfoDocument, fetchPolicy: 'network-only' });
    return !!data?.userProfile?.calendarSyncing;
  }

  function ask() {
    isReady().then(
      (isDone) => {
        if (isOver) return;
        if (isDone) onReady();
        else timer = clock.setTimeout(ask, INTERVAL_MS);
      },
      (error: unknown) => isOver || onError(error),
    );
  }
  ask();

  return () => {
    isOver = true;
    clock.clearTimeout(timer);
  };
}
