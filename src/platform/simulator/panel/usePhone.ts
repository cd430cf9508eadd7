import { useEffect, useState } from 'react';

import type { SimulatedDevice } from '..';

const RETRY_MS = 200;
const SHOWN_CALLS = 100;

const STEERED = [
  'bluetooth',
  'cast',
  'clock',
  'fastRun',
  'flags',
  'healthConnect',
  'healthStore',
  'location',
  'network',
  'notifications',
  'permissions',
  'phone',
  'power',
  'runStatus',
  'speech',
  'supportChat',
  'system',
  'trackingConsent',
  'watch',
] as const satisfies (keyof SimulatedDevice)[];

const look = (device: SimulatedDevice) => ({
  device,
  calls: device.calls.slice(-SHOWN_CALLS).reverse(),
  phone: device.phone.get(),
  system: device.system.get(),
  network: device.network.get(),
  permissions: device.permissions.get(),
  location: device.location.get(),
  fastRun: { ...device.fastRun.get(), isWaiting: device.fastRun.isWaiting() },
  bluetooth: device.bluetooth.get(),
  cast: device.cast.get(),
  health: device.healthStore.get(),
  healthConnect: device.healthConnect.get(),
  watch: device.watch.get(),
  power: device.power.get(),
  lockScreen: device.runStatus.get(),
  messages: device.notifications.get().shown,
  speech: device.speech.get(),
  spoken: device.speech.spoken(),
  tracking: device.trackingConsent.get(),
  gates: device.flags.gates(),
});

export type Phone = ReturnType<typeof look>;

/** Null while the app is still loading what the panel steers. */
function deviceIn(frame: HTMLIFrameElement | null): SimulatedDevice | null {
  const device = frame?.contentWindow?.device;
  return device && STEERED.every((name) => name in device) ? device : null;
}

/** The phone in the frame, looked at anew whenever something about it changes. */
export function usePhone(frame: HTMLIFrameElement | null, launches: number): Phone | null {
  const [phone, setPhone] = useState<Phone | null>(null);

  useEffect(() => {
    let stop = () => {};
    let redraw = 0;
    let retry: ReturnType<typeof setTimeout>;
    function connect() {
      const device = deviceIn(frame);
      if (!device) {
        retry = setTimeout(connect, RETRY_MS);
        return;
      }
      setPhone(look(device));
      stop = device.onChange(() => {
        cancelAnimationFrame(redraw);
        redraw = requestAnimationFrame(() => setPhone(look(device)));
      });
    }
    connect();
    return () => {
      clearTimeout(retry);
      cancelAnimationFrame(redraw);
      stop();
    };
  }, [frame, launches]);

  return phone;
}
