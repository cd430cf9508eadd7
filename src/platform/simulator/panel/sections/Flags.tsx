import { Section, Switch } from '../controls';
import type { Phone } from '../usePhone';

export const Flags = ({ device, gates }: Phone) => (
  <Section title="Feature flags">
    {Object.entries(gates).map(([name, isOn]) => (
      <Switch
        key={name}
        label={name.replaceAll('_', ' ')}
        isOn={isOn}
        onChange={(next) => device.flags.setGate(name, next)}
      />
    ))}
  </Section>
);
