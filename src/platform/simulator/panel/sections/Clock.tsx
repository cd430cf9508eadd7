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

/** Keeps the backend in the phone's time, whoever changes that, or its plans and tokens wouldn't fit. */
function shareTime({ clock }: SimulatedDevice) {
  let isTelling = false;
  let hasChanged = false;
  async function tell() {
    hasChanged = true;
    // One after the other, so that the last one counts.
    if (isTelling) return;
    isTelling = true;
    while (hasChanged) {
      hasChanged = false;
      const body = JSON.stringify({ set: clock.now(), frozen: clock.state().rate === 0 });
      // The last change may be that the page is closed.
      await fetch(`${backendAddress()}/dev/clock`, { method: 'POST', body, keepalive: true }).catch(() => {});
    }
    isTelling = false;
  }
  void tell();
  return clock.onChange(() => void tell());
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

  useEffect(() => shareTime(device), [device]);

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
        <button onClick={() => device.clock.set(time + 24 * HOUR_MS)}>+ 1 day</button>
      </div>
      <input
        type="datetime-local"
        aria-label="Set the clock"
        value={localText(time)}
        onChange={({ target }) => target.value && device.clock.set(target.value)}
      />
    </Section>
  );
}
