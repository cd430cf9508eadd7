import { useEffect, useState } from 'react';

import { Section, Switch } from '../controls';
import type { Phone } from '../usePhone';

const timeText = (seconds: number) =>
  `${Math.floor(seconds / 60)}:${String(Math.floor(seconds % 60)).padStart(2, '0')}`;

export function Televisions({ device, cast }: Phone) {
  const { devices, secondsOf, press, set } = device.cast;
  const [, redraw] = useState(0);
  useEffect(() => {
    const timer = setInterval(() => redraw((count) => count + 1), 500);
    return () => clearInterval(timer);
  }, []);

  return (
    <Section title="Televisions">
      <p>Cast a mobility or pilates class to one of them.</p>
      {devices.map(({ deviceId, friendlyName }) => {
        const showing = cast.showing[deviceId];
        const button = showing?.isPlaying ? 'pause' : 'play';
        return (
          <div key={deviceId} className="row">
            <span>{friendlyName}</span>
            <span>{showing ? `${showing.contentId} ${timeText(secondsOf(deviceId))}` : 'shows nothing'}</span>
            {showing && <button onClick={() => press(deviceId, button)}>{button}</button>}
          </div>
        );
      })}
      <Switch label="They are within reach" isOn={cast.inReach} onChange={(inReach) => set({ inReach })} />
    </Section>
  );
}
