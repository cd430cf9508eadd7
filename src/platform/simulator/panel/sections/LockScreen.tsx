import { type ReactNode, useEffect, useReducer } from 'react';

import { clock } from '../../../clock';
import type { LiveCard } from '../../../runStatus/card';
import { Section, Switch } from '../controls';
import type { Phone } from '../usePhone';

const Figure = ({ label, value }: { label: string; value: ReactNode }) => (
  <div>
    <strong>{value}</strong>
    <small>{label}</small>
  </div>
);

const LOOK_EVERY_MS = 250;

/** iOS counts on by itself, as "5:04" or "1:05:04". */
function Time({ from, until = 0, text }: { from?: number; until?: number; text: string }) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    if (!from) return;
    const timer = setInterval(redraw, LOOK_EVERY_MS);
    return () => clearInterval(timer);
  }, [from]);
  if (!from) return text;
  const counted = new Date(Math.max(0, Math.min(clock.now(), until) - from));
  return counted
    .toISOString()
    .slice(11, 19)
    .replace(/^0(0:0?)?/, '');
}

const LiveActivity = ({ labels, step, ...card }: LiveCard) => (
  <div className="card">
    <div className="row">
      <b>{card.title}</b>
      <small>{card.autoPaused ? labels.autoPaused : card.lapSet}</small>
    </div>
    <div className="row">
      <Figure label={labels.distance} value={card.distance} />
      <Figure
        label={labels.time}
        value={<Time from={card.countsFrom} until={card.countsUntil} text={card.movingTime} />}
      />
      <Figure label={labels.average} value={card.avgPace} />
    </div>
    <div className="row">
      <b>{step?.description ?? labels.lap}</b>
      <small>
        {card.lapDistance} · <Time from={card.lapCountsFrom} until={card.countsUntil} text={card.lapMovingTime} /> ·{' '}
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
      <LiveActivity key={card.id} {...card} />
    ))}
    {liveActivities.length > 0 && system.appState === 'active' && <p>It follows the run while the phone is locked.</p>}
    {!notification && liveActivities.length === 0 && <p>No run shows.</p>}
  </Section>
);
