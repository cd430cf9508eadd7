import { useEffect } from 'react';

import { useAppClient } from '@/api';
import { network } from '@/platform/network';
import { sendUnsentNotes } from '@/running/workout/unsentNotes';
import { appState } from '@/services/appState';

/** Sends the notes that were written without a signal. Not a hook, so that the navigator isn't drawn anew. */
export function UnsentNotes() {
  const client = useAppClient();
  useEffect(() => {
    const send = () => void sendUnsentNotes(client);
    send();
    const stops = [network.onChange(send), appState.subscribe(({ state }) => state === 'active' && send())];
    return () => stops.forEach((stop) => stop());
  }, [client]);
  return null;
}
