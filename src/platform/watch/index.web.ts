import { isIOS } from '../device';
import { createListeners } from '../listeners';
import { simulatedDevice, type SimulatedState, simulateState } from '../simulator';
import type { CompanionWatch, WatchLink, WatchMessage, WatchReply, WatchTrouble } from './types';

export type * from './types';

interface WatchState extends WatchLink {
  hasHeadphones: boolean;
  /** The context that our app on the watch would find; null before the first. */
  context: Record<string, string> | null;
}

declare module '../simulator' {
  interface SimulatedDevice {
    watch: SimulatedState<WatchState> & {
      /** Sends a message from the watch, and gives the phone's answer. */
      say(message: WatchMessage): Promise<WatchReply>;
      fail(trouble: WatchTrouble): void;
    };
  }
}

/** The real link's limit, in bytes. */
const LARGEST_CONTEXT = 262_144;

const state = simulateState<WatchState>('watch', {
  isPaired: false,
  isAppInstalled: false,
  isReachable: false,
  hasHeadphones: true,
  context: null,
});
const messages = createListeners<Parameters<Parameters<CompanionWatch['onMessage']>[0]>>();
const troubles = createListeners<[trouble: WatchTrouble, error: unknown]>();

const NO_LINK: WatchLink = { isPaired: false, isAppInstalled: false, isReachable: false };
let link = NO_LINK;

/** The same object for as long as nothing about it changes. */
function readLink(): WatchLink {
  const { isPaired, isAppInstalled, isReachable } = isIOS() ? state.get() : NO_LINK;
  const isSame =
    link.isPaired === isPaired && link.isAppInstalled === isAppInstalled && link.isReachable === isReachable;
  return isSame ? link : (link = { isPaired, isAppInstalled, isReachable });
}

export const watch: CompanionWatch = {
  link: readLink,
  onLink: (listener) => state.onChange(listener),
  sendContext(context) {
    const { isPaired, isAppInstalled } = state.get();
    const isTooLarge = new Blob([JSON.stringify(context)]).size > LARGEST_CONTEXT;
    const refusal = !isPaired ? 'No watch' : !isAppInstalled ? 'No app on the watch' : isTooLarge && 'Too large';
    if (refusal) troubles.tell('context', refusal);
    else state.set({ context });
  },
  onMessage: messages.add,
  onTrouble: troubles.add,
  hasHeadphones: () => state.get().hasHeadphones,
};

simulatedDevice.watch = {
  ...state,
  say: (message) => new Promise((resolve) => messages.tell(message, resolve)),
  fail: (trouble) => troubles.tell(trouble, 'Simulated'),
};
