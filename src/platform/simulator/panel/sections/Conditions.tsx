import { Choice, Section } from '../controls';
import type { Phone } from '../usePhone';

const SCHEMES = ['browser', 'light', 'dark'] as const;

export const Conditions = ({ device, phone, system, network }: Phone) => (
  <Section title="Phone">
    <Choice
      label="System"
      value={phone.platform}
      options={['ios', 'android', 'other']}
      onChange={(platform) => {
        device.phone.set({ platform, apiLevel: platform === 'android' ? 35 : 0 });
        // Some texts and screens are chosen once, when the app starts.
        device.system.launch();
      }}
    />
    <Choice
      label="App"
      value={system.appState}
      options={['active', 'inactive', 'background']}
      onChange={(appState) => device.system.set({ appState })}
    />
    <Choice
      label="Network"
      value={network.state}
      options={['online', 'offline', 'unknown']}
      onChange={(state) => device.network.set({ state })}
    />
    <Choice
      label="Theme"
      value={system.colourScheme ?? 'browser'}
      options={SCHEMES}
      onChange={(scheme) => device.system.set({ colourScheme: scheme === 'browser' ? null : scheme })}
    />
  </Section>
);
