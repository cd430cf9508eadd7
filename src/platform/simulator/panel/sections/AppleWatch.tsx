import { useState } from 'react';

import { Section, Switch } from '../controls';
import type { Phone } from '../usePhone';

interface HeldContext {
  firstName?: string;
  workouts?: { id: string; weekTitle: string; subtitle: string }[];
}

export function AppleWatch({ device, phone, watch }: Phone) {
  const [answer, setAnswer] = useState('');
  if (phone.platform !== 'ios') return null;
  const held: HeldContext = JSON.parse(watch.context?.key ?? '{}');

  return (
    <Section title="Apple Watch">
      <Switch label="Paired" isOn={watch.isPaired} onChange={(isPaired) => device.watch.set({ isPaired })} />
      <Switch
        label="Has our app"
        isOn={watch.isAppInstalled}
        onChange={(isAppInstalled) => device.watch.set({ isAppInstalled })}
      />
      <Switch
        label="In contact"
        isOn={watch.isReachable}
        onChange={(isReachable) => device.watch.set({ isReachable })}
      />
      <Switch
        label="Headphones are connected"
        isOn={watch.hasHeadphones}
        onChange={(hasHeadphones) => device.watch.set({ hasHeadphones })}
      />
      <div className="card">
        <small>{held.workouts ? `The next runs of ${held.firstName}` : 'No plan on the watch'}</small>
        {held.workouts?.slice(0, 4).map(({ id, weekTitle, subtitle }) => (
          <div key={id}>
            {weekTitle}: {subtitle}
          </div>
        ))}
      </div>
      <div className="buttons">
        <button
          onClick={async () =>
            setAnswer(JSON.stringify(await device.watch.say({ action: 'playAudioCue', message: 'Halfway there' })))
          }
        >
          Have a cue spoken
        </button>
        <button onClick={() => device.watch.fail('context')}>Refuse the next runs</button>
      </div>
      {answer && <p>The phone answered {answer}</p>}
    </Section>
  );
}
