import { useEffect, useState } from 'react';

import type { SimulatedDevice } from '..';

const RETRY_MS = 200;

/** What the panel shows. Parts are missing while the app hasn't loaded their adapters. */
function look(device: SimulatedDevice) {
  return {
    device,
    calls: device.calls.slice(-100).reverse(),
    phone: device.phone?.get(),
    system: device.system?.get(),
    network: device.network?.get(),
    permissions: device.permissions?.get(),
    tracking: device.trackingConsent?.get(),
    gates: device.flags?.gates(),
  };
}

export type Phone = ReturnType<typeof look>;

/** The phone in the frame, looked at anew whenever something about it changes. */
export function usePhone(frame: HTMLIFrameElement | null, launches: number): Phone | null {
  const [phone, setPhone] = useState<Phone | null>(null);

  useEffect(() => {
    let stop = () => {};
    let redraw = 0;
    let retry: ReturnType<typeof setTimeout>;
    function connect() {
      const device = frame?.contentWindow?.device;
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
