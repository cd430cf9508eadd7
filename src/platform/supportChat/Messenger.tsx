import { type SubmitEvent, useEffect, useEffectEvent, useState } from 'react';
import { createRoot } from 'react-dom/client';

import { clock } from '../clock';

const ANSWER_MS = 2000;
const STYLE = `
  #messenger { position: fixed; inset: 0; z-index: 1000; display: flex; flex-direction: column; background: #fff;
    color: #161616; font: 16px/1.5 system-ui, sans-serif; }
  #messenger header { display: flex; justify-content: space-between; align-items: center; padding: 12px 16px;
    background: #161616; color: #fff; font-weight: 600; }
  #messenger header button { border: 0; background: none; color: inherit; font: inherit; padding: 8px; }
  #messenger main { flex: 1; overflow-y: auto; padding: 16px; }
  #messenger p { max-width: 80%; width: fit-content; margin: 0 0 8px; padding: 8px 14px; border-radius: 18px;
    background: #f0f0f2; white-space: pre-wrap; }
  #messenger p[data-mine=true] { margin-left: auto; background: #161616; color: #fff; }
  #messenger form { display: flex; gap: 8px; padding: 12px 16px; border-top: 1px solid #e4e4e7; }
  #messenger textarea { flex: 1; resize: none; font: inherit; padding: 8px 12px; border: 1px solid #d4d4d8;
    border-radius: 12px; }
  #messenger form button { border: 0; border-radius: 12px; padding: 0 16px; background: #161616; color: #fff;
    font: inherit; }
`;

interface Message {
  text: string;
  isMine: boolean;
}

/** The conversation outlives the window that shows it. */
let conversation: Message[] = [{ text: 'Hi! How can we help?', isMine: false }];

export type MessengerPage = { page: 'composer'; text: string } | { page: 'article'; id: string };

function Chat({ firstText }: { firstText: string }) {
  const [messages, setMessages] = useState(conversation);
  const [text, setText] = useState(firstText);

  function add(message: Message) {
    conversation = [...conversation, message];
    setMessages(conversation);
  }

  function send(event: SubmitEvent) {
    event.preventDefault();
    if (!text.trim()) return;
    add({ text, isMine: true });
    setText('');
    clock.setTimeout(() => add({ text: 'Thanks, we’ll look into it.', isMine: false }), ANSWER_MS);
  }

  return (
    <>
      <main>
        {messages.map((message, index) => (
          <p key={index} data-mine={message.isMine}>
            {message.text}
          </p>
        ))}
      </main>
      <form onSubmit={send}>
        <textarea
          autoFocus
          rows={2}
          aria-label="Message"
          value={text}
          onChange={(event) => setText(event.target.value)}
        />
        <button>Send</button>
      </form>
    </>
  );
}

function Messenger({ shown, close }: { shown: MessengerPage; close(): void }) {
  const closeByKey = useEffectEvent((event: KeyboardEvent) => event.key === 'Escape' && close());
  useEffect(() => {
    const hear = (event: KeyboardEvent) => closeByKey(event);
    window.addEventListener('keydown', hear);
    return () => window.removeEventListener('keydown', hear);
  }, []);

  return (
    <div id="messenger" role="dialog" aria-label="Support">
      <style>{STYLE}</style>
      <header>
        {shown.page === 'article' ? 'Help centre' : 'Support'}
        <button onClick={close}>Close</button>
      </header>
      {shown.page === 'article' ? (
        <main>Article {shown.id} of the help centre would open here.</main>
      ) : (
        <Chat firstText={shown.text} />
      )}
    </div>
  );
}

/** Covers the app, as the service's own views do on a phone. */
export function showMessenger(shown: MessengerPage): void {
  const place = document.body.appendChild(document.createElement('div'));
  const root = createRoot(place);
  function close() {
    root.unmount();
    place.remove();
  }
  root.render(<Messenger shown={shown} close={close} />);
}
