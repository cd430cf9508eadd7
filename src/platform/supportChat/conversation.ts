import { clock } from '../clock';
import { createListeners } from '../listeners';
import { onReset } from '../simulator';

export interface Message {
  text: string;
  isMine: boolean;
}

const ANSWER_MS = 2000;
const START: readonly Message[] = [{ text: 'Hi! How can we help?', isMine: false }];

/** The conversation outlives the window that shows it. */
let messages = START;
let unread = 0;
let readers = 0;
const listeners = createListeners();

function change(next: readonly Message[], nextUnread: number) {
  messages = next;
  unread = nextUnread;
  listeners.tell();
}

/** An agent writes. It counts as read while the chat is open. */
const receive = (text: string) => change([...messages, { text, isMine: false }], readers > 0 ? 0 : 1);

export const conversation = {
  messages: () => messages,
  unreadCount: () => unread,
  onChange: listeners.add,
  /** The chat is open until the returned function is called. */
  read() {
    readers++;
    if (unread > 0) change(messages, 0);
    return () => void readers--;
  },
  receive,
  /** The next runner has one of their own. */
  forget: () => change(START, 0),
  write(text: string) {
    const question = { text, isMine: true };
    change([...messages, question], 0);
    clock.setTimeout(() => {
      // Whoever has signed out meanwhile gets none, and nor does the next runner.
      if (messages.includes(question)) receive('Thanks, we’ll look into it.');
    }, ANSWER_MS);
  },
};

onReset(conversation.forget);
