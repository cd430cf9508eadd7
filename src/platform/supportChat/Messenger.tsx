import { type SubmitEvent, useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';
import { createRoot } from 'react-dom/client';

import { INSETS } from '../simulator/insets';
import { conversation } from './conversation';
import { ARTICLES, articlesOf, COLLECTIONS } from './helpCentre';

const STYLE = `
  #messenger { position: fixed; inset: 0; z-index: 1000; display: flex; flex-direction: column; background: #fff;
    box-sizing: border-box; padding-bottom: ${INSETS.bottom}px; color: #161616; font: 16px/1.5 system-ui, sans-serif; }
  #messenger header { display: flex; justify-content: space-between; align-items: center;
    padding: ${INSETS.top}px 16px 4px; background: #161616; color: #fff; font-weight: 600; }
  #messenger header button { border: 0; background: none; color: inherit; font: inherit; padding: 8px; }
  #messenger main { flex: 1; overflow-y: auto; padding: 16px; }
  #messenger p { max-width: 80%; width: fit-content; margin: 0 0 8px; padding: 8px 14px; border-radius: 18px;
    background: #f0f0f2; white-space: pre-wrap; }
  #messenger p[data-mine=true] { margin-left: auto; background: #161616; color: #fff; }
  #messenger article p { max-width: none; padding: 0; background: none; }
  #messenger h1 { margin: 0 0 12px; font-size: 22px; line-height: 1.25; }
  #messenger .list { display: flex; flex-direction: column; gap: 8px; }
  #messenger .list button { padding: 12px 14px; border: 1px solid #e4e4e7; border-radius: 12px; background: #fff;
    color: inherit; font: inherit; text-align: left; }
  #messenger input { box-sizing: border-box; width: 100%; margin-bottom: 12px; padding: 10px 14px;
    border: 1px solid #d4d4d8; border-radius: 12px; font: inherit; }
  #messenger form { display: flex; gap: 8px; padding: 12px 16px; border-top: 1px solid #e4e4e7; }
  #messenger textarea { flex: 1; resize: none; font: inherit; padding: 8px 12px; border: 1px solid #d4d4d8;
    border-radius: 12px; }
  #messenger form button { border: 0; border-radius: 12px; padding: 0 16px; background: #161616; color: #fff;
    font: inherit; }
`;

export type MessengerPage =
  { page: 'chat'; text?: string } | { page: 'article'; id: string } | { page: 'helpCentre'; collection?: string };

function Chat({ firstText = '' }: { firstText?: string }) {
  const messages = useSyncExternalStore(conversation.onChange, conversation.messages);
  const [text, setText] = useState(firstText);
  useEffect(() => conversation.read(), []);

  function send(event: SubmitEvent) {
    event.preventDefault();
    if (!text.trim()) return;
    conversation.write(text);
    setText('');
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

function Article({ id }: { id: string }) {
  const article = ARTICLES.find((each) => each.id === id);
  return (
    <main>
      <article>
        <h1>{article?.title ?? 'Not found'}</h1>
        <p>{article?.text ?? `The help centre has no article ${id}.`}</p>
      </article>
    </main>
  );
}

/** All articles, or those of one collection, with a search. */
function HelpCentre({ collection, open }: { collection?: string; open(id: string): void }) {
  const [search, setSearch] = useState('');
  const shown = COLLECTIONS.filter(({ id }) => !collection || id === collection);
  const found = shown
    .flatMap(articlesOf)
    .filter(({ title, text }) => `${title} ${text}`.toLowerCase().includes(search.trim().toLowerCase()));
  return (
    <main>
      <h1>{(collection && shown[0]?.title) || 'How can we help?'}</h1>
      <input
        type="search"
        aria-label="Search articles"
        placeholder="Search articles"
        value={search}
        onChange={(event) => setSearch(event.target.value)}
      />
      <div className="list">
        {found.map(({ id = '', title }) => (
          <button key={id} onClick={() => open(id)}>
            {title}
          </button>
        ))}
        {found.length === 0 && 'Nothing found.'}
      </div>
    </main>
  );
}

function Messenger({ first, close }: { first: MessengerPage; close(): void }) {
  const [shown, setShown] = useState(first);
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
        {shown.page === 'chat' ? 'Support' : 'Help centre'}
        <button onClick={close}>Close</button>
      </header>
      {shown.page === 'chat' && <Chat firstText={shown.text} />}
      {shown.page === 'article' && <Article id={shown.id} />}
      {shown.page === 'helpCentre' && (
        <HelpCentre collection={shown.collection} open={(id) => setShown({ page: 'article', id })} />
      )}
    </div>
  );
}

let closeShown = () => {};

/** Covers the app, as the service's own views do on a phone, one at a time. */
export function showMessenger(first: MessengerPage): void {
  closeShown();
  const place = document.body.appendChild(document.createElement('div'));
  const root = createRoot(place);
  closeShown = () => {
    root.unmount();
    place.remove();
  };
  root.render(<Messenger first={first} close={closeShown} />);
}
