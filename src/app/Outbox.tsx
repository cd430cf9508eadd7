import { useEffect } from 'react';

import { useAppClient } from '@/api';
import { type Kinds, start } from '@/services/outbox';

const settings = () => import('@/running/questions/saveSettings');

/** Each kind's code comes once something of it waits. */
const KINDS: Kinds = {
  units: async () => (await settings()).units,
  workoutSettings: async () => (await settings()).workoutSettings,
  recordSettings: async () => (await settings()).recordSettings,
  activityEdit: async () => (await import('@/running/activity/saveEdit')).activityEdit,
};

/** Sends what was made or changed without a signal. Not a hook, so that the navigator isn't drawn anew. */
export function Outbox() {
  const client = useAppClient();
  useEffect(() => start(client, KINDS), [client]);
  return null;
}
