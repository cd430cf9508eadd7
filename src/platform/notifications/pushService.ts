import { network } from '../network';
import { backendAddress } from '../simulator/panel/backend';

/** The phone's address at the push service, and the last message that it has had from there. */
export interface Registration {
  token: string;
  lastMessage: string;
}

/** A notification on the phone's lock screen. */
export interface ShownMessage {
  title: string;
  body: string;
  link: string;
}

interface Phone {
  registration: { read(): Registration | null; write(value: Registration): void };
  deliver(message: ShownMessage): void;
}

let connection: EventSource | undefined;
let stopWatching = () => {};

/** The local backend stands in for the push service. To be called again when the phone's registration has changed. */
export function connect(phone: Phone): void {
  connection?.close();
  stopWatching();
  stopWatching = network.onChange(() => connect(phone));
  const registered = phone.registration.read();
  if (!registered || network.state() === 'offline') return;
  const { token, lastMessage } = registered;
  connection = new EventSource(`${backendAddress()}/push/${token}?after=${lastMessage}`);
  connection.onmessage = ({ data, lastEventId }) => {
    phone.registration.write({ token, lastMessage: lastEventId });
    phone.deliver(JSON.parse(data));
  };
}
