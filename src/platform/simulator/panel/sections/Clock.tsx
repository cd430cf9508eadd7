import { useEffect, useState } from 'react';

import type { SimulatedDevice } from '../..';
import { backendAddress } from '../backend';
import { Section } from '../controls';
import type { Phone } from '../usePhone';

const RATES = [0, 1, 10, 40, 60, 1000];
const HOUR_MS = 3_600_000;

const pad = (value: number) => String(value).padStart(2, '0');

/** As date inputs want it, in the browser's own zone. */
function localText(time: number): string {
  const date = new Date(time);
  const day = `${date.getFullYear()}-${pad(date.getMonth() + 1)}-${pad(date.getDate())}`;
  return `${day}T${pad(date.getHours())}:${pad(date.getMinutes())}`;
}

let told: Promise<unknown> = Promise.resolve();

/** One after the other, so that the last one counts. The last of all may be that the page is closed. */
function tellBackend({ clock }: SimulatedDevice) {
  told = told.then(() => {
    const body = JSON.stringify({ set: clock.now(), frozen: clock.state().rate === 0 });
    return fetch(`${backendAddress()}/dev/clock`, { method: 'POST', body, keepalive: true }).catch(() => {});
  });
}

/** A phone's date is changed in its settings: the app looks at it again when it comes back. */
export async function changeDate({ system }: SimulatedDevice, change: () => void) {
  system.set({ appState: 'background' });
  change();
  await told;
  system.set({ appState: 'active' });
}

export function Clock({ device }: Phone) {
  const [time, setTime] = useState(() => Date.now());
  const [rate, setRate] = useState(1);

  useEffect(() => {
    const look = () => {
      setTime(device.clock.now());
      setRate(device.clock.state().rate);
    };
    look();
    const timer = setInterval(look, 250);
    return () => clearInterval(timer);
  }, [device]);

  // The backend lives in the phone's time, whoever changes that, or its plans and tokens wouldn't fit.
  useEffect(() => {
    tellBackend(device);
    return device.clock.onChange(() => tellBackend(device));
  }, [device]);

  return (
    <Section title="Clock">
      <p className="time">{new Date(time).toLocaleString('en-GB', { dateStyle: 'full', timeStyle: 'medium' })}</p>
      <div className="buttons">
        {RATES.map((next) => (
          <button
            key={next}
            aria-pressed={next === rate}
            onClick={() => (next === 0 ? device.clock.stop() : device.clock.run(next))}
          >
            {next === 0 ? 'Stop' : `× ${next}`}
          </button>
        ))}
        <button onClick={() => device.clock.advance(HOUR_MS)}>+ 1 hour</button>
        <button onClick={() => void changeDate(device, () => device.clock.set(device.clock.now() + 24 * HOUR_MS))}>
          + 1 day
        </button>
      </div>
      <input
        type="datetime-local"
        aria-label="Set the clock"
        value={localText(time)}
        onChange={({ target }) => target.value && void changeDate(device, () => device.clock.set(target.value))}
      />
    </Section>
  );
}
