import { buildConfig } from '../buildConfig';
import { createListeners } from '../listeners';
import { recordCall, remember, simulatedDevice, type SimulatedState, simulateState } from '../simulator';
import type { AppState, ColourScheme, System } from './types';

export type { AppState, ColourScheme, System } from './types';

interface SystemState {
  appState: AppState;
  /** Null follows the browser. */
  colourScheme: ColourScheme | null;
  reducedMotion: boolean | null;
  /** Never finds the app an idle moment. */
  isBusy: boolean;
  /** Schemes that other apps on the phone would take, for example "instagram". */
  appSchemes: string[];
}

interface SystemControls extends SimulatedState<SystemState> {
  /** Delivers a link while the app runs. */
  openLink(url: string): void;
  /** Android's back key, for the screens that take it themselves. False when none does. */
  pressBack(): boolean;
  /** Kills the app and starts it by a link. */
  launch(url?: string): void;
}

declare module '../simulator' {
  interface SimulatedDevice {
    system: SystemControls;
  }
}

const state = simulateState<SystemState>('system', {
  appState: 'active',
  colourScheme: null,
  reducedMotion: null,
  isBusy: false,
  appSchemes: [],
});
state.set({ appState: 'active' });

/** Parameters of the page's address that steer the page itself. */
const PAGE_SETTINGS = ['world', 'flags'];

/**
 * A path in the page's address is a link that starts the app. It counts once: a reload is a relaunch, and starting the
 * app again wouldn't repeat the link.
 */
function takePageLink(): string | null {
  const { pathname, search } = globalThis.location ?? { pathname: '/' };
  if (pathname === '/') return null;
  const link = new URLSearchParams(search);
  const page = new URLSearchParams();
  for (const name of PAGE_SETTINGS) {
    const value = link.get(name);
    if (value !== null) page.set(name, value);
    link.delete(name);
  }
  window.history.replaceState(null, '', `/?${page}`);
  return `${buildConfig('APP_ID')}:/${pathname}${link.size ? `?${link}` : ''}`;
}

const nextLaunchLink = remember<string | null>('launch-link', null);
const launchLink = nextLaunchLink.read() ?? takePageLink();
nextLaunchLink.write(null);

const links = createListeners<[string]>();
const backListeners = new Set<() => void>();
const isOwnLink = (url: string) => url.startsWith(`${buildConfig('APP_ID')}://`);

const mediaQuery = (text: string) => globalThis.matchMedia?.(text);
const darkQuery = mediaQuery('(prefers-color-scheme: dark)');
const motionQuery = mediaQuery('(prefers-reduced-motion: reduce)');

const colourScheme = () => state.get().colourScheme ?? (darkQuery?.matches ? 'dark' : 'light');
const reducedMotion = () => state.get().reducedMotion ?? motionQuery?.matches ?? false;

/** Tells a listener when a value read from the simulated state or the browser changes. */
function watch<T>(read: () => T, listener: (value: T) => void, query?: MediaQueryList) {
  let last = read();
  const check = () => {
    const value = read();
    if (value === last) return;
    last = value;
    listener(value);
  };
  const stop = state.onChange(check);
  query?.addEventListener('change', check);
  return () => {
    stop();
    query?.removeEventListener('change', check);
  };
}

export const system: System = {
  async canOpen(url) {
    await recordCall('system', 'canOpen', url);
    const scheme = url.split(':')[0]!;
    return ['http', 'https', 'mailto', 'tel', ...state.get().appSchemes].includes(scheme) || isOwnLink(url);
  },
  async open(url) {
    await recordCall('system', 'open', url);
    if (isOwnLink(url)) links.tell(url);
    else if (/^(https?|mailto|tel):/.test(url)) window.open(url, '_blank', 'noopener');
    else if (!state.get().appSchemes.includes(url.split(':')[0]!)) throw new Error(`No app opens ${url}`);
  },
  launchLink: async () => launchLink,
  onLink: links.add,
  openMailInbox: () => recordCall('system', 'openMailInbox'),
  onBackKey(listener) {
    backListeners.add(listener);
    return () => backListeners.delete(listener);
  },

  appState: () => state.get().appState,
  onAppState: (listener) => watch(() => state.get().appState, listener),
  untilIdle: () =>
    new Promise((resolve) => {
      // Safari doesn't tell when it is idle.
      if (!state.get().isBusy) (globalThis.requestIdleCallback ?? resolve)(resolve);
    }),
  colourScheme,
  onColourScheme: (listener) => watch(colourScheme, listener, darkQuery),
  reducedMotion,
  onReducedMotion: (listener) => watch(reducedMotion, listener, motionQuery),

  async fetchUpdate() {
    await recordCall('system', 'fetchUpdate');
    return false;
  },
  async restart() {
    await recordCall('system', 'restart');
    window.location.reload();
  },
};

simulatedDevice.system = {
  ...state,
  openLink: links.tell,
  pressBack() {
    const latest = [...backListeners].at(-1);
    latest?.();
    return !!latest;
  },
  launch(url) {
    nextLaunchLink.write(url ?? null);
    window.location.reload();
  },
};
