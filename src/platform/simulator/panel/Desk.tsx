import { useState } from 'react';
import { createRoot } from 'react-dom/client';

import { Accounts } from './sections/Accounts';
import { AppleWatch } from './sections/AppleWatch';
import { Calls } from './sections/Calls';
import { changeDate, Clock } from './sections/Clock';
import { Conditions } from './sections/Conditions';
import { Cues } from './sections/Cues';
import { Flags } from './sections/Flags';
import { Health } from './sections/Health';
import { LockScreen } from './sections/LockScreen';
import { Messages } from './sections/Messages';
import { Permissions } from './sections/Permissions';
import { Runner, Signal } from './sections/Runner';
import { Televisions } from './sections/Televisions';
import { Treadmill } from './sections/Treadmill';
import { style } from './style';
import { usePhone } from './usePhone';

function Desk() {
  const [frame, setFrame] = useState<HTMLIFrameElement | null>(null);
  const [launches, setLaunches] = useState(0);
  const phone = usePhone(frame, launches);

  return (
    <>
      <style>{style}</style>
      <main>
        <div className="phone">
          <iframe
            ref={setFrame}
            title="Kelvo"
            src={window.location.href}
            allow="autoplay; clipboard-write; geolocation; screen-wake-lock; fullscreen"
            onLoad={() => setLaunches((count) => count + 1)}
          />
        </div>
      </main>
      <aside aria-label="Simulated phone">
        {phone && (
          <>
            <Accounts {...phone} />
            <Runner {...phone} />
            <LockScreen {...phone} />
            <Cues {...phone} />
            <Signal {...phone} />
            <Treadmill {...phone} />
            <Televisions {...phone} />
            <AppleWatch {...phone} />
            <Health {...phone} />
            <Conditions {...phone} />
            <Clock {...phone} />
            <Messages {...phone} />
            <Permissions {...phone} />
            <Flags {...phone} />
            <Calls {...phone} />
            <button className="reset" onClick={() => void changeDate(phone.device, () => phone.device.reset())}>
              Set everything back
            </button>
          </>
        )}
      </aside>
    </>
  );
}

export function showDesk(): void {
  const place = document.createElement('div');
  place.id = 'desk';
  document.body.replaceChildren(place);
  createRoot(place).render(<Desk />);
}
