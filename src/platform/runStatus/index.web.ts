import { isAndroid, isIOS } from '../device';
import { recordCall, simulatedDevice, type SimulatedState, simulateState } from '../simulator';
import { type LiveCard, prepareCard } from './card';
import type { ForegroundService, LiveActivities, RunNotification, RunStatus } from './types';

export type * from './types';

export interface LockScreen {
  notification: RunNotification | null;
  /** Oldest first. */
  liveActivities: (LiveCard & { id: string })[];
}

declare module '../simulator' {
  interface SimulatedDevice {
    /** What the lock screen shows of a run. Updates show only here, not among the calls. */
    runStatus: SimulatedState<LockScreen>;
  }
}

const lockScreen = simulateState<LockScreen>('lock-screen', { notification: null, liveActivities: [] });
const drawings = new Map<string, ReturnType<typeof prepareCard>>();
const cards = () => lockScreen.get().liveActivities;

const service: ForegroundService = {
  async start(notification) {
    await recordCall('runStatus', 'startService');
    lockScreen.set({ notification: lockScreen.get().notification ?? notification });
  },
  async update(notification) {
    if (lockScreen.get().notification) lockScreen.set({ notification });
  },
  async stop() {
    await recordCall('runStatus', 'stopService');
    lockScreen.set({ notification: null });
  },
};

const liveActivities: LiveActivities = {
  async start(texts, labels) {
    await recordCall('runStatus', 'startActivity', texts);
    const id = crypto.randomUUID();
    const draw = prepareCard(texts, labels);
    drawings.set(id, draw);
    lockScreen.set({ liveActivities: [...cards(), { id, ...draw() }] });
    return id;
  },
  async update(id, texts) {
    const draw = drawings.get(id);
    if (draw)
      lockScreen.set({ liveActivities: cards().map((card) => (card.id === id ? { id, ...draw(texts) } : card)) });
  },
  async end(id) {
    await recordCall('runStatus', 'endActivity', id);
    drawings.delete(id);
    lockScreen.set({ liveActivities: cards().filter((card) => card.id !== id) });
  },
  async list() {
    await recordCall('runStatus', 'listActivities');
    return cards().map(({ id }) => ({ id }));
  },
};

export const runStatus: RunStatus = {
  get service() {
    return isAndroid() ? service : null;
  },
  get liveActivities() {
    return isIOS() ? liveActivities : null;
  },
};

simulatedDevice.runStatus = lockScreen;
