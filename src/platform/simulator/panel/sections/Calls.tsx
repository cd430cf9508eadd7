import { Section } from '../controls';
import type { Phone } from '../usePhone';

const brief = (args: unknown[]) => args.map((arg) => JSON.stringify(arg) ?? 'nothing').join(', ');

export const Calls = ({ calls }: Phone) => (
  <Section title="Calls to outside services">
    {calls.length === 0 && <p>None yet.</p>}
    <ol className="calls">
      {calls.map(({ facility, call, args }, index) => (
        <li key={calls.length - index} title={brief(args)}>
          <b>{facility}</b> {call} <small>{brief(args)}</small>
        </li>
      ))}
    </ol>
  </Section>
);
