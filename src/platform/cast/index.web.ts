import { clock, type TimerId } from '../clock';
import { createListeners } from '../listeners';
import { onReset, simulatedDevice, type SimulatedState, simulateState } from '../simulator';
import type { Cast, CastDevice, CastSituation } from './types';

export type { Cast, CastDevice, CastMedia, CastMediaStatus } from './types';

const DEVICES = [
  { deviceId: 'living-room', friendlyName: 'Living room TV' },
  { deviceId: 'kitchen', friendlyName: 'Kitchen display' },
] as const satisfies CastDevice[];

type DeviceId = (typeof DEVICES)[number]['deviceId'];

/** What one shows, and where it was in it at a moment of the clock. */
interface Showing {
  contentId: string;
  isPlaying: boolean;
  seconds: number;
  at: number;
}

interface Receivers {
  /** Out of reach, none is found, and a connection is lost. */
  inReach: boolean;
  showing: Record<DeviceId, Showing | null>;
}

interface ReceiverControls extends SimulatedState<Receivers> {
  devices: typeof DEVICES;
  /** Its position now, in seconds. */
  secondsOf(device: DeviceId): number;
  /** On the receiver's own remote control. */
  press(device: DeviceId, button: 'play' | 'pause'): void;
}

declare module '../simulator' {
  interface SimulatedDevice {
    cast: ReceiverControls;
  }
}

const FIND_MS = 600;
const CONNECT_MS = 400;
const POSITION_PERIOD_MS = 1000;

const receivers = simulateState<Receivers>('cast', {
  inReach: true,
  showing: {
    'living-room': null,
    // Somebody else is watching this one.
    kitchen: { contentId: 'cooking-show', isPlaying: true, seconds: 754, at: clock.now() },
  },
});

const NO_SESSION = { device: null, media: undefined };
const NOTHING: CastSituation = { state: 'noDevicesAvailable', devices: [], ...NO_SESSION };

let situation = NOTHING;
let connected: DeviceId | undefined;
let connecting: TimerId | undefined;
const changes = createListeners();

function change(part: Partial<CastSituation>) {
  situation = { ...situation, ...part };
  changes.tell();
}

function secondsOf(id: DeviceId): number {
  const showing = receivers.get().showing[id];
  if (!showing) return 0;
  return showing.seconds + (showing.isPlaying ? (clock.now() - showing.at) / 1000 : 0);
}

function show(id: DeviceId, part: Partial<Showing>) {
  const { showing } = receivers.get();
  const now = { seconds: secondsOf(id), at: clock.now() };
  const next = { contentId: '', isPlaying: true, ...showing[id], ...now, ...part };
  receivers.set({ showing: { ...showing, [id]: next } });
}

function mediaOf(id: DeviceId): CastSituation['media'] {
  const showing = receivers.get().showing[id];
  return (
    showing && {
      contentId: showing.contentId,
      state: showing.isPlaying ? 'playing' : 'paused',
      position: secondsOf(id),
    }
  );
}

function disconnect() {
  clock.clearTimeout(connecting);
  connected = undefined;
  const { inReach } = receivers.get();
  change({ state: inReach ? 'notConnected' : 'noDevicesAvailable', devices: inReach ? DEVICES : [], ...NO_SESSION });
}

receivers.onChange(({ inReach }) => {
  if (!inReach && situation !== NOTHING) disconnect();
  else if (connected) change({ media: mediaOf(connected) });
});
onReset(() => {
  connected = undefined;
  change(NOTHING);
});

const command = (part: Partial<Showing>) => connected && show(connected, part);

export const cast: Cast = {
  situation: () => situation,
  onChange: changes.add,
  onPosition(listener) {
    const tell = () => connected && listener(secondsOf(connected));
    tell();
    const timer = clock.setInterval(tell, POSITION_PERIOD_MS);
    return () => clock.clearInterval(timer);
  },
  discover() {
    const timer = clock.setTimeout(() => {
      if (receivers.get().inReach && !connected) change({ state: 'notConnected', devices: DEVICES });
    }, FIND_MS);
    return () => clock.clearTimeout(timer);
  },
  connect(deviceId) {
    const device = DEVICES.find((each) => each.deviceId === deviceId);
    if (!device) return;
    clock.clearTimeout(connecting);
    change({ state: 'connecting' });
    connecting = clock.setTimeout(() => {
      connected = device.deviceId;
      // As on Android, the list leaves out the one that is connected.
      const devices = DEVICES.filter((each) => each !== device);
      change({ state: 'connected', devices, device, media: mediaOf(device.deviceId) });
    }, CONNECT_MS);
  },
  disconnect,
  async load({ contentId }, seconds) {
    if (!connected) throw new Error('No client to cast to');
    show(connected, { contentId, seconds, isPlaying: true });
  },
  play: () => command({ isPlaying: true }),
  pause: () => command({ isPlaying: false }),
  seek: (seconds) => command({ seconds }),
};

simulatedDevice.cast = Object.assign(receivers, {
  devices: DEVICES,
  secondsOf,
  press: (device: DeviceId, button: 'play' | 'pause') => show(device, { isPlaying: button === 'play' }),
});
