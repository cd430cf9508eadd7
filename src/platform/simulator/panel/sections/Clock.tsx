import { useEffect, useState } from 'react';

import { backendAddress } from '../backend';
import { Section } from '../controls';
import type { Phone } from '../usePhone';

const RATES = [0, 1, 10, 60, 1000];
const HOUR_MS = 3_600_000;

const pad = (value: number) => String(value).padStart(2, '0');

/** As date inputs want it, in the browser's own zone. */
function localText(time: number): string {
  const date = new Date(time);
  const day = `${date.getFullYear()}-${pad(date.getMonth() + 1)}-${pad(date.getDate())}`;
  return `${day}T${pad(date.getHours())}:${pad(date.getMinutes())}`;
}

export function Clock({ device }: Phone) {
  const [time, setTime] = useState(() => Date.now());
  const [rate, setRate] = useState(1);

  useEffect(() => {
    const look = () => {
      const { simulated, real, rate: current } = device.clock.state();
      setTime(simulated + (Date.now() - real) * current);
      setRate(current);
    };
    look();
    const timer = setInterval(look, 250);
    return () => clearInterval(timer);
  }, [device]);

  /** The backend lives in the same time, or its plans and tokens wouldn't fit. */
  function change(run: () => void) {
    run();
    const { simulated, rate: current } = device.clock.state();
    const body = JSON.stringify({ set: simulated, frozen: current === 0 });
    void fetch(`${backendAddress()}/dev/clock`, { method: 'POST', body });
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
