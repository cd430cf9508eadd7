import { Section, Switch } from '../controls';
import type { Phone } from '../usePhone';

export const Cues = ({ device, speech, spoken }: Phone) => (
  <Section title="Spoken cues">
    <Switch label="Say them aloud" isOn={speech.isAudible} onChange={(isAudible) => device.speech.set({ isAudible })} />
    {spoken.length === 0 && <p>None yet.</p>}
    <ol className="calls cues">{spoken.map((text, index) => <li key={index}>{text}</li>).reverse()}</ol>
  </Section>
);
