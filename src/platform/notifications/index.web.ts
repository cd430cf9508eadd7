import { buildConfig } from '../buildConfig';
import { device } from '../device';
import { createListeners } from '../listeners';
import { random } from '../random';
import { onReset, recordCall, remember, simulatedDevice, type SimulatedState, simulateState } from '../simulator';
import { system } from '../system';
import type { Registration, ShownMessage } from './pushService';
import type { MessageData, Notifications } from './types';

export type { MessageData, Notifications, PushTokens } from './types';

interface NotificationControls extends SimulatedState<{ shown: ShownMessage[] }> {
  /** A push message reaches the running app: in front, or behind, where it waits to be pressed. */
  send(data: MessageData, where?: 'front' | 'background'): void;
  /** The phone's owner presses a notification of the running app. */
  press(data: MessageData): void;
  /** The app isn't running; a press starts it. */
  launch(data: MessageData): void;
  /** The push service gives the phone another token. */
  changeToken(): void;
}

declare module '../simulator' {
  interface SimulatedDevice {
    notifications: NotificationControls;
  }
}

const received = createListeners<[MessageData]>();
const pressed = createListeners<[MessageData]>();
const tokens = createListeners<[string]>();
let backgroundHandler: ((data: MessageData) => Promise<void>) | undefined;

const lockScreen = simulateState<{ shown: ShownMessage[] }>('lock-screen-messages', { shown: [] });
const nextLaunch = remember<MessageData | null>('launch-message', null);
const launchMessage = nextLaunch.read();
nextLaunch.write(null);

function send(data: MessageData, where = 'front') {
  if (where === 'front') received.tell(data);
  else void backgroundHandler?.(data);
}

function deliver(message: ShownMessage) {
  const isInFront = system.appState() === 'active';
  if (!isInFront) lockScreen.set({ shown: [message, ...lockScreen.get().shown] });
  send({ link: message.link }, isInFront ? 'front' : 'background');
}

const registration = remember<Registration | null>('push-registration', null);

/** Tests of components have no connection to the push service. */
function connect() {
  if (!buildConfig('LOCAL_BACKEND') || !globalThis.EventSource) return;
  void import('./pushService').then((service) => service.connect({ registration, deliver }));
}

function newToken(): string {
  const token = random.uuid();
  registration.write({ token, lastMessage: '' });
  connect();
  return token;
}

if (registration.read()) connect();
onReset(() => {
  registration.write(null);
  connect();
});

export const notifications: Notifications = {
  allowQuietly: () => recordCall('notifications', 'allowQuietly'),
  async register() {
    await recordCall('notifications', 'register');
    const token = registration.read()?.token ?? newToken();
    return device.platform === 'ios' ? { apns: token, registration: `registration-${token}` } : { registration: token };
  },
  async unregister() {
    await recordCall('notifications', 'unregister');
    registration.write(null);
    connect();
  },
  onToken: tokens.add,
  countDeliveries: () => recordCall('notifications', 'countDeliveries'),
  launchMessage: async () => launchMessage,
  onReceived: received.add,
  onPressed: pressed.add,
  handleInBackground(handler) {
    backgroundHandler = handler;
  },
  setBadge: (count) => recordCall('notifications', 'setBadge', count),
  async dismissAll() {
    await recordCall('notifications', 'dismissAll');
    lockScreen.set({ shown: [] });
  },
  openSettings: () => recordCall('notifications', 'openSettings'),
};

simulatedDevice.notifications = {
  ...lockScreen,
  send,
  press(data) {
    const { link } = data;
    lockScreen.set({ shown: lockScreen.get().shown.filter((message) => message.link !== link) });
    pressed.tell(data);
  },
  launch(data) {
    nextLaunch.write(data);
    window.location.reload();
  },
  changeToken: () => tokens.tell(newToken()),
};
