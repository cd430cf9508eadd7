import '../permissions';

import { clock } from '../clock';
import { noteCall, onReset, recordCall, remember, simulatedDevice } from '../simulator';
import { createDelivery, createDistanceFilter, ONE_FIX_LIMIT_MS } from './delivery';
import { conditions, fixAt, trackPlayer } from './trackPlayer';
import type { Fix, Location, TrackingOptions } from './types';

export type { Fix, Location, TrackingOptions } from './types';

declare module '../simulator' {
  interface SimulatedDevice {
    location: typeof trackPlayer & {
      isTracking(): boolean;
      /** One fix by hand, whether tracking runs or not. What it leaves out is as the track has it. */
      send(fix: Partial<Fix>): void;
    };
  }
}

const LATE_MS = 8000;
/** Of the time that the app was dead, the first two hours are made up for. */
const LONGEST_CATCH_UP_MS = 7_200_000;

const { events, deliver, fail } = createDelivery();

/** Tracking goes on over a reload, as a phone's does when the app is ended. */
const running = remember<TrackingOptions | null>('tracking', null);
const killedAt = remember<number | null>('tracking-killed-at', null);
let stopReceiver: (() => void) | undefined;

/** Without the permission a phone starts nothing, and what runs falls silent. */
function isAllowed() {
  const { locationInUse, locationAlways } = simulatedDevice.permissions.get();
  const wasAsked = simulatedDevice.asked.get().locationInUse !== false;
  return wasAsked && [locationInUse, locationAlways].some((answer) => answer === 'granted' || answer === 'limited');
}

const fromBrowser = ({ coords }: GeolocationPosition): Fix => ({ ...coords.toJSON(), time: clock.now() });

function startReceiver({ interval, distanceFilter }: TrackingOptions) {
  stopReceiver?.();
  const hasMoved = createDistanceFilter(distanceFilter);
  const receive = (fix: Fix | null) => fix && isAllowed() && hasMoved(fix) && deliver([fix]);
  if (conditions.get().source === 'browser') {
    const { geolocation } = navigator;
    const watch = geolocation.watchPosition((found) => receive(fromBrowser(found)), fail, { enableHighAccuracy: true });
    stopReceiver = () => geolocation.clearWatch(watch);
  } else {
    const timer = clock.setInterval(() => receive(fixAt(clock.now())), interval);
    stopReceiver = () => clock.clearInterval(timer);
  }
}

function stopTracking() {
  stopReceiver?.();
  stopReceiver = undefined;
  running.write(null);
}

function fixesWhileDead({ interval, distanceFilter }: TrackingOptions): Fix[] {
  const now = clock.now();
  const from = killedAt.read() ?? now;
  const length = Math.min(now - from, LONGEST_CATCH_UP_MS);
  killedAt.write(null);
  if (conditions.get().source === 'browser') return [];
  const times = Array.from({ length: Math.floor(length / interval) }, (_, i) => from + (i + 1) * interval);
  return times.flatMap((time) => fixAt(time) ?? []).filter(createDistanceFilter(distanceFilter));
}

const wait = (ms: number) => new Promise<void>((resolve) => clock.setTimeout(resolve, ms));

async function oneFixOfTrack(): Promise<Fix | null> {
  const { oneShot } = conditions.get();
  if (oneShot === 'late') await wait(LATE_MS);
  const fix = oneShot === 'missing' ? null : fixAt(clock.now());
  if (!fix) await wait(ONE_FIX_LIMIT_MS);
  return fix;
}

const oneFixOfBrowser = () =>
  new Promise<GeolocationPosition>((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(resolve, reject, { enableHighAccuracy: true, timeout: ONE_FIX_LIMIT_MS }),
  ).then(fromBrowser);

/** Tells when one of the conditions changes. */
function watch<Name extends 'servicesOn' | 'source'>(name: Name, listener: () => void) {
  let last = conditions.get()[name];
  return conditions.onChange((state) => {
    if (state[name] === last) return;
    last = state[name];
    listener();
  });
}

export const location: Location = {
  ...events,
  handleInBackground(handler) {
    events.handleInBackground(handler);
    const options = running.read();
    if (!options) return;
    deliver(fixesWhileDead(options));
    startReceiver(options);
  },
  ready: (options) => recordCall('location', 'ready', options),
  preferSystemProvider: () => noteCall('location', 'preferSystemProvider'),
  async start(options) {
    await recordCall('location', 'start', options);
    if (!isAllowed()) throw new Error('The app may not use location');
    if (stopReceiver) return;
    running.write(options);
    startReceiver(options);
  },
  async stop() {
    await recordCall('location', 'stop');
    stopTracking();
  },
  async current() {
    if (!isAllowed()) throw new Error('The app may not use location');
    const { servicesOn, source } = conditions.get();
    // Taken now: a test may move the clock on before this gets its next turn.
    const answer = servicesOn && (source === 'browser' ? oneFixOfBrowser() : oneFixOfTrack());
    const [fix] = await Promise.all([answer, recordCall('location', 'current')]);
    if (fix === false) throw new Error('Location is switched off');
    return fix;
  },
  async servicesOn() {
    await recordCall('location', 'servicesOn');
    return conditions.get().servicesOn;
  },
  async switchOn() {
    await recordCall('location', 'switchOn');
    conditions.set({ servicesOn: true });
  },
  onServices: (listener) => watch('servicesOn', () => listener(conditions.get().servicesOn)),
};

watch('source', () => {
  const options = running.read();
  if (options) startReceiver(options);
});
onReset(stopTracking);
globalThis.addEventListener?.('pagehide', () => stopReceiver && killedAt.write(clock.now()));

const NOWHERE = { latitude: 0, longitude: 0, accuracy: 5, altitude: null, altitudeAccuracy: null, heading: null };

simulatedDevice.location = {
  ...trackPlayer,
  isTracking: () => stopReceiver !== undefined,
  send: (fix) => deliver([{ ...NOWHERE, time: clock.now(), speed: null, ...fixAt(clock.now()), ...fix }]),
};
