import { useEffect, useState } from 'react';

import { Choice, Section, Switch } from '../controls';
import type { Phone } from '../usePhone';

/** Seconds per kilometre, or what the workout asks for. */
type Pace = number | 'planned';
const GAITS: Record<'stand' | 'walk' | 'run' | 'sprint', Pace> = { stand: 0, walk: 660, run: 'planned', sprint: 225 };
const ACCURACIES = { good: 5, fair: 18, useless: 60 };

const namesOf = <Name extends string>(table: Record<Name, unknown>) => Object.keys(table) as Name[];
const nameIn = <Name extends string>(table: Record<Name, unknown>, value: unknown) =>
  namesOf(table).find((name) => table[name] === value);

const paceText = (pace: number) => `${Math.floor(pace / 60)}:${String(Math.round(pace % 60)).padStart(2, '0')} /km`;

export function Runner({ device, location, fastRun }: Phone) {
  const [metres, setMetres] = useState(0);
  const pace: Pace = location.followsPlan ? 'planned' : location.pace;

  useEffect(() => {
    const timer = setInterval(() => setMetres(device.location.metres()), 250);
    return () => clearInterval(timer);
  }, [device]);

  function go(next: Pace) {
    if (next === 'planned') device.location.followPlan();
    else device.location.set({ pace: next });
    device.fastRun.begin();
  }

  return (
    <Section title="Runner">
      <p>Start a run in the app, then press “run” here.</p>
      <Choice
        label={`${(metres / 1000).toFixed(2)} km`}
        value={nameIn(GAITS, pace)}
        options={namesOf(GAITS)}
        onChange={(gait) => go(GAITS[gait])}
      />
      <label className="row">
        <span className="time">Pace {location.pace > 0 && paceText(location.pace)}</span>
        <input
          type="range"
          dir="rtl"
          min={150}
          max={720}
          step={5}
          value={location.pace || 720}
          onChange={({ target }) => go(Number(target.value))}
        />
      </label>
      <Switch
        label="Time runs 40 times as fast during a run"
        isOn={fastRun.isOn}
        onChange={(isOn) => device.fastRun.set({ isOn })}
      />
      {fastRun.isWaiting && <p>Time passes as usual until you press “run” again.</p>}
    </Section>
  );
}

export function Signal({ device, location, power }: Phone) {
  return (
    <Section title="Signal">
      <Choice
        label="Accuracy"
        value={nameIn(ACCURACIES, location.accuracy)}
        options={namesOf(ACCURACIES)}
        onChange={(name) => device.location.set({ accuracy: ACCURACIES[name] })}
      />
      <Choice
        label="Single fixes"
        value={location.oneShot}
        options={['prompt', 'late', 'missing']}
        onChange={(oneShot) => device.location.set({ oneShot })}
      />
      <Choice
        label="Position from"
        value={location.source}
        options={['track', 'browser']}
        onChange={(source) => device.location.set({ source })}
      />
      <Switch label="In a tunnel" isOn={location.tunnel} onChange={(tunnel) => device.location.set({ tunnel })} />
      <Switch
        label="Location is switched on"
        isOn={location.servicesOn}
        onChange={(servicesOn) => device.location.set({ servicesOn })}
      />
      <Switch
        label="The phone saves battery"
        isOn={power.isLowPowerMode}
        onChange={(saves) => device.power.set({ isLowPowerMode: saves, isExemptFromSaving: !saves })}
      />
    </Section>
  );
}
