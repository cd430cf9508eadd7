import { useEffect } from 'react';

import { useAppClient } from '@/api';
import { attempt } from '@/services/guarded';
import { onDemand, useOnDemand } from '@/services/onDemand';
import type { Kinds } from '@/services/outbox';

import { takeOverFormer } from './takeOverFormer';

const outbox = onDemand(() => import('@/services/outbox'));
const settings = () => import('@/running/questions/saveSettings');
const finished = () => import('@/running/workout/finishedActivity');
const notes = () => import('@/running/workout/notes');

/** Each kind's code comes once something of it waits. */
const KINDS: Kinds = {
  units: async () => (await settings()).units,
  workoutSettings: async () => (await settings()).workoutSettings,
  recordSettings: async () => (await settings()).recordSettings,
  activityEdit: async () => (await import('@/running/activity/activityEdit')).activityEdit,
  entry: async () => (await finished()).entry,
  session: async () => (await finished()).session,
  workoutNote: async () => (await notes()).workoutNote,
  exerciseNote: async () => (await notes()).exerciseNote,
};

/** Sends what was made or changed without a signal. Not a hook, so that the navigator isn't drawn anew. */
export function Outbox() {
  const client = useAppClient();
  const sender = useOnDemand(outbox);
  useEffect(() => void attempt('Taking over what an earlier version kept', takeOverFormer), []);
  useEffect(() => sender?.start(client, KINDS), [client, sender]);
  return null;
}
