import { recordCall, remember, simulatedDevice } from '../simulator';
import type { MessageData, Notifications } from './types';

export type { MessageData, Notifications } from './types';

declare module '../simulator' {
  interface SimulatedDevice {
    notifications: {
      /** A push message reaches the running app: in front, or behind, where it waits to be pressed. */
      send(data: MessageData, where?: 'front' | 'background'): void;
      /** The phone's owner presses a notification of the running app. */
      press(data: MessageData): void;
      /** The app isn't running; a press starts it. */
      launch(data: MessageData): void;
    };
  }
}

type Listener = (data: MessageData) => void;

const receivers = new Set<Listener>();
const pressers = new Set<Listener>();
let backgroundHandler: ((data: MessageData) => Promise<void>) | undefined;

const nextLaunch = remember<MessageData | null>('launch-message', null);
const launchMessage = nextLaunch.read();
nextLaunch.write(null);

function listen(listeners: Set<Listener>, listener: Listener) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

export const notifications: Notifications = {
  async register() {
    await recordCall('notifications', 'register');
    return 'simulated-push-token';
  },
  launchMessage: async () => launchMessage,
  onReceived: (listener) => listen(receivers, listener),
  onPressed: (listener) => listen(pressers, listener),
  handleInBackground(handler) {
    backgroundHandler = handler;
  },
  setBadge: (count) => recordCall('notifications', 'setBadge', count),
};

simulatedDevice.notifications = {
  send(data, where = 'front') {
    if (where === 'front') receivers.forEach((listener) => listener(data));
    else void backgroundHandler?.(data);
  },
  press: (data) => pressers.forEach((listener) => listener(data)),
  launch(data) {
    nextLaunch.write(data);
    window.location.reload();
  },
};
