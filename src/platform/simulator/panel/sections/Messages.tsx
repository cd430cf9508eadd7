import { useState } from 'react';

import { Section } from '../controls';
import type { Phone } from '../usePhone';

export function Messages({ device, messages }: Phone) {
  const [link, setLink] = useState('');
  const data = link ? { link } : {};
  return (
    <Section title="Messages and links">
      <input
        aria-label="Link"
        placeholder="Link, for example https://join.kelvo.example/join/profile"
        value={link}
        onChange={(event) => setLink(event.target.value)}
      />
      <div className="buttons">
        <button onClick={() => device.notifications.send(data, 'front')}>Message arrives</button>
        <button onClick={() => device.notifications.send(data, 'background')}>Arrives behind</button>
        <button onClick={() => device.notifications.press(data)}>Press it</button>
        <button onClick={() => device.notifications.launch(data)}>Start the app by it</button>
        <button onClick={() => device.supportChat.write('How did it go?')}>The support team writes</button>
        <button disabled={!link} onClick={() => device.system.openLink(link)}>
          Open the link
        </button>
        <button disabled={!link} onClick={() => device.system.launch(link)}>
          Start the app by the link
        </button>
      </div>
      {messages.map((message, index) => (
        <button key={index} className="card" onClick={() => device.notifications.press({ link: message.link })}>
          <small>{message.title}</small>
          {message.body}
        </button>
      ))}
    </Section>
  );
}
