import { type ReactNode, useEffect, useState } from 'react';

import type { LiveCard } from '../../../runStatus/card';
import { Section, Switch } from '../controls';
import type { Phone } from '../usePhone';

const Figure = ({ label, value }: { label: string; value: ReactNode }) => (
  <div>
    <strong>{value}</strong>
    <small>{label}</small>
  </div>
);

type Device = Phone['device'];

const LOOK_EVERY_MS = 250;

/** iOS counts on by itself, as "5:04" or "1:05:04". */
function Time({ device, from, until = 0, text }: { device: Device; from?: number; until?: number; text: string }) {
  const [now, setNow] = useState(() => device.clock.now());
  useEffect(() => {
    if (!from) return;
    const timer = setInterval(() => setNow(device.clock.now()), LOOK_EVERY_MS);
    return () => clearInterval(timer);
  }, [device, from]);
  if (!from) return text;
  const counted = new Date(Math.max(0, Math.min(now, until) - from));
  return counted
    .toISOString()
    .slice(11, 19)
    .replace(/^0(0:0?)?/, '');
}

const LiveActivity = ({ device, labels, step, ...card }: LiveCard & { device: Device }) => (
  <div className="card">
    <div className="row">
      <b>{card.title}</b>
      <small>{card.autoPaused ? labels.autoPaused : card.lapSet}</small>
    </div>
    <div className="row">
      <Figure label={labels.distance} value={card.distance} />
      <Figure
        label={labels.time}
        value={<Time device={device} from={card.countsFrom} until={card.countsUntil} text={card.movingTime} />}
      />
      <Figure label={labels.average} value={card.avgPace} />
    </div>
    <div className="row">
      <b>{step?.description ?? labels.lap}</b>
      <small>
        {card.lapDistance} ·{' '}
        <Time device={device} from={card.lapCountsFrom} until={card.countsUntil} text={card.lapMovingTime} /> ·{' '}
        {card.lapPace}
      </small>
    </div>
    {step && <progress aria-label="Step" value={card.progress} style={{ accentColor: step.color }} />}
  </div>
);

export const LockScreen = ({ device, system, lockScreen: { notification, liveActivities } }: Phone) => (
  <Section title="Lock screen">
    <Switch
      label="The phone is locked"
      isOn={system.appState === 'background'}
      onChange={(isLocked) => device.system.set({ appState: isLocked ? 'background' : 'active' })}
    />
    {notification && (
      <div className="card">
        <b>{notification.title}</b>
        <small>{notification.text}</small>
      </div>
    )}
    {liveActivities.map((card) => (
      <LiveActivity key={card.id} device={device} {...card} />
    ))}
    {!notification && liveActivities.length === 0 && <p>No run shows.</p>}
  </Section>
);
