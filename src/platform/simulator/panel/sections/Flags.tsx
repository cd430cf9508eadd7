import { Section } from '../controls';
import type { Phone } from '../usePhone';

export const Flags = ({ device, gates }: Phone) => (
  <Section title="Feature flags">
    {Object.entries(gates).map(([name, isOn]) => (
      <label key={name} className="row">
        <span>{name.replaceAll('_', ' ')}</span>
        <input type="checkbox" checked={isOn} onChange={() => device.flags.setGate(name, !isOn)} />
      </label>
    ))}
  </Section>
);
