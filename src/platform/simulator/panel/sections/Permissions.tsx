import { Section, Select } from '../controls';
import type { Phone } from '../usePhone';

const OUTCOMES = ['granted', 'limited', 'denied', 'blocked', 'unavailable'] as const;

export const Permissions = ({ device, permissions, tracking }: Phone) => (
  <Section title="Answers to the system's questions">
    {(Object.keys(permissions) as (keyof typeof permissions)[]).map((name) => (
      <Select
        key={name}
        label={name.replace(/[A-Z]/g, (letter) => ` ${letter.toLowerCase()}`)}
        value={permissions[name]}
        options={OUTCOMES}
        onChange={(outcome) => device.permissions.set({ [name]: outcome })}
      />
    ))}
    <Select
      label="tracking"
      value={tracking.answer}
      options={['granted', 'denied', 'unavailable']}
      onChange={(answer) => device.trackingConsent.set({ answer })}
    />
    <div className="buttons">
      <button onClick={() => device.asked.set({ locationInUse: false, motion: false, notifications: false })}>
        Ask again before the next run
      </button>
    </div>
  </Section>
);
