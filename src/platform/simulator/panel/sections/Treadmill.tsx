import { useEffect, useState } from 'react';

import { Choice, Section, Select, Switch } from '../controls';
import type { Phone } from '../usePhone';

const BUTTONS = { start: 'Start', pause: 'Pause', stop: 'Stop', slower: 'Slower', faster: 'Faster' } as const;

function displayOf({ bluetooth }: Phone['device']) {
  const { phase, speed, incline, metres, seconds } = bluetooth.belt();
  const time = `${Math.floor(seconds / 60)}:${String(Math.floor(seconds % 60)).padStart(2, '0')}`;
  return {
    machine: bluetooth.peripheral(bluetooth.get().machine).name,
    state: `${phase}, ${bluetooth.connected().length > 0 ? 'connected' : 'not connected'}`,
    figures: `${speed.toFixed(1)} km/h · ${(incline / 10).toFixed(1)} % · ${(metres / 1000).toFixed(2)} km · ${time}`,
  };
}

export function Treadmill({ device, bluetooth }: Phone) {
  const [display, setDisplay] = useState(() => displayOf(device));
  const { press, set } = device.bluetooth;

  useEffect(() => {
    const timer = setInterval(() => setDisplay(displayOf(device)), 250);
    return () => clearInterval(timer);
  }, [device]);

  return (
    <Section title="Treadmill">
      <p>Start a treadmill run in the app and connect a machine. This is its console.</p>
      <div className="row">
        <span>{display.machine}</span>
        <span>{display.state}</span>
      </div>
      <div className="row time">{display.figures}</div>
      <div className="buttons">
        {(Object.keys(BUTTONS) as (keyof typeof BUTTONS)[]).map((button) => (
          <button key={button} onClick={() => press(button)}>
            {BUTTONS[button]}
          </button>
        ))}
        <button onClick={() => press('safetyKey')}>Pull the safety key</button>
        <button onClick={() => device.bluetooth.loseLink()}>Lose the link</button>
        <button onClick={() => device.bluetooth.restartCounters()}>Restart the counters</button>
      </div>
      <Choice
        label="Records"
        value={bluetooth.records}
        options={['whole', 'split', 'cut']}
        onChange={(records) => set({ records })}
      />
      <Choice
        label="Commands"
        value={bluetooth.commands}
        options={['obey', 'silent', 'refuse', 'fail']}
        onChange={(commands) => set({ commands })}
      />
      <Choice
        label="Km/h gained in a second"
        value={String(bluetooth.acceleration)}
        options={['0.3', '0.5', '1', '2']}
        onChange={(acceleration) => set({ acceleration: Number(acceleration) })}
      />
      <Choice
        label="Milliseconds between reports"
        value={String(bluetooth.reportPeriodMs)}
        options={['500', '1000', '2000']}
        onChange={(period) => set({ reportPeriodMs: Number(period) })}
      />
      <Select
        label="Speed steps in km/h"
        value={String(bluetooth.speedStep)}
        options={['0.01', '0.1', '0.1609344', '0.5', '1']}
        onChange={(step) => set({ speedStep: Number(step) })}
      />
      <Switch
        label="It tells its target speed"
        isOn={bluetooth.tellsTarget}
        onChange={(tellsTarget) => set({ tellsTarget })}
      />
      <Switch
        label="It counts distance"
        isOn={bluetooth.countsDistance}
        onChange={(countsDistance) => set({ countsDistance })}
      />
      <Switch label="It is within reach" isOn={bluetooth.inReach} onChange={(inReach) => set({ inReach })} />
      <Select
        label="The phone's Bluetooth"
        value={bluetooth.state}
        options={['poweredOn', 'poweredOff', 'unauthorized', 'unsupported', 'resetting', 'unknown']}
        onChange={(state) => set({ state })}
      />
    </Section>
  );
}
