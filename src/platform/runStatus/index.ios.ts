import { createLiveActivity, type LiveActivity } from 'expo-widgets';

import { type LiveCard, prepareCard } from './card';
import { runLayout } from './layout';
import type { LiveActivities, RunStatus } from './types';

export type * from './types';

const runs = createLiveActivity<LiveCard>('Run', runLayout);

/**
 * Those of this launch; older ones can only be ended. After eight hours iOS ends one by itself but shows it for four more:
 * the library lists it no longer, and only finds it by the instance that is kept here.
 */
const started = new Map<string, { activity: LiveActivity<LiveCard>; draw: ReturnType<typeof prepareCard> }>();

const liveActivities: LiveActivities = {
  async start(texts, labels) {
    const draw = prepareCard(texts, labels);
    const activity = runs.start(draw());
    started.set(activity.getId(), { activity, draw });
    return activity.getId();
  },
  async update(id, texts) {
    const run = started.get(id);
    try {
      await run?.activity.update(run.draw(texts));
    } catch (error) {
      // The runner has wiped it off the lock screen. Else it would fail with every second of the run.
      started.delete(id);
      throw error;
    }
  },
  async end(id) {
    const activity = started.get(id)?.activity ?? runs.getInstances().find((each) => each.getId() === id);
    started.delete(id);
    // Otherwise its last figures would stay on the lock screen for hours.
    await activity?.end('immediate');
  },
  async list() {
    const ids = new Set([...started.keys(), ...runs.getInstances().map((activity) => activity.getId())]);
    return [...ids].map((id) => ({ id }));
  },
};

export const runStatus: RunStatus = { service: null, liveActivities };
