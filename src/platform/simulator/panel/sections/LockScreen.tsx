import type { LiveCard } from '../../../runStatus/card';
import { Section, Switch } from '../controls';
import type { Phone } from '../usePhone';

const Figure = ({ label, value }: { label: string; value: string }) => (
  <div>
    <strong>{value}</strong>
    <small>{label}</small>
  </div>
);

const LiveActivity = ({ labels, step, ...card }: LiveCard) => (
  <div className="card">
    <div className="row">
      <b>{card.title}</b>
      <small>{card.autoPaused ? labels.autoPaused : card.lapSet}</small>
    </div>
    <div className="row">
      <Figure label={labels.distance} value={card.distance} />
      <Figure label={labels.time} value={card.movingTime} />
      <Figure label={labels.average} value={card.avgPace} />
    </div>
    <div className="row">
      <b>{step?.description ?? labels.lap}</b>
      <small>{[card.lapDistance, card.lapMovingTime, card.lapPace].join(' · ')}</small>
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
