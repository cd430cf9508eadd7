import { useEffect } from 'react';

import { useAppClient } from '@/api';
import { network } from '@/platform/network';
import { appState } from '@/services/appState';
import { onDemand } from '@/services/onDemand';
import { getObjectFromMkkvStorage } from '@/services/store';

const notes = onDemand(() => import('@/running/workout/unsentNotes'));
const changes = onDemand(() => import('@/running/workout/keptChanges'));

/**
 * Sends the notes that were written without a signal, and what was saved after a session had ended. Not a hook, so that
 * the navigator isn't drawn anew.
 */
export function UnsentNotes() {
  const client = useAppClient();
  useEffect(() => {
    const send = async () => {
      if (getObjectFromMkkvStorage('UNSENT_NOTES')?.length) await (await notes.load()).sendUnsentNotes(client);
      if (getObjectFromMkkvStorage('KEPT_CHANGES')?.length) await (await changes.load()).sendKeptChanges(client);
    };
    void send();
    const stops = [
      network.onChange(() => void send()),
      appState.subscribe(({ state }) => state === 'active' && void send()),
    ];
    return () => stops.forEach((stop) => stop());
  }, [client]);
  return null;
}
