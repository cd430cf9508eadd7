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

function timeOf(device: SimulatedDevice): number {
  const { simulated, real, rate } = device.clock.state();
  return simulated + (Date.now() - real) * rate;
}

/** The backend lives in the same time, or its plans and tokens wouldn't fit. */
export function tellBackend(device: SimulatedDevice) {
  const body = JSON.stringify({ set: timeOf(device), frozen: device.clock.state().rate === 0 });
  fetch(`${backendAddress()}/dev/clock`, { method: 'POST', body }).catch(() => {});
}

export function Clock({ device }: Phone) {
  const [time, setTime] = useState(() => Date.now());
  const [rate, setRate] = useState(1);

  useEffect(() => {
    const look = () => {
      setTime(timeOf(device));
      setRate(device.clock.state().rate);
    };
    look();
    const timer = setInterval(look, 250);
    return () => clearInterval(timer);
  }, [device]);

  useEffect(() => {
    if (rate <= 1) return;
    const timer = setInterval(() => tellBackend(device), 1000);
    return () => clearInterval(timer);
  }, [device, rate]);

  function change(run: () => void) {
    run();
    tellBackend(device);
  }

  return (
    <Section title="Clock">
      <p className="time">{new Date(time).toLocaleString('en-GB', { dateStyle: 'full', timeStyle: 'medium' })}</p>
      <div className="buttons">
        {RATES.map((next) => (
          <button
            key={next}
            aria-pressed={next === rate}
            onClick={() => change(() => (next === 0 ? device.clock.stop() : device.clock.run(next)))}
          >
            {next === 0 ? 'Stop' : `× ${next}`}
          </button>
        ))}
        <button onClick={() => change(() => device.clock.advance(HOUR_MS))}>+ 1 hour</button>
        <button onClick={() => change(() => device.clock.set(time + 24 * HOUR_MS))}>+ 1 day</button>
      </div>
      <input
        type="datetime-local"
        aria-label="Set the clock"
        value={localText(time)}
        onChange={({ target }) => target.value && change(() => device.clock.set(target.value))}
      />
    </Section>
  );
}
