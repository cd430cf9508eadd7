import development from '../../config/development.json' with { type: 'json' };
import { profileOf } from '../account/profiles.ts';
import { comments, contentOrFail, hasRejected, isVisible } from '../community/content.ts';
import type { Context, RunnerContext } from '../context.ts';
import type { Answer } from '../http/messages.ts';
import type { Store } from '../store.ts';

interface Message {
  id: number;
  title: string;
  body: string;
  link: string;
}

interface Box {
  messages: Message[];
  /** Answers the phone that waits for the next message. */
  wake?(): void;
}

const LONGEST_WAIT_MS = 20_000;
const RECONNECT_MS = 100;

/** What each phone is sent, by its token. As long as this process runs, which is enough for a push service. */
const boxes = new WeakMap<Store, Map<string, Box>>();

function boxOf(store: Store, token: string): Box {
  const all = boxes.get(store) ?? new Map<string, Box>();
  boxes.set(store, all);
  const box = all.get(token) ?? { messages: [] };
  all.set(token, box);
  return box;
}

/** Reaches the runner's phones, if one is registered and community messages are wanted. */
function push(context: Context, runner: string, message: Omit<Message, 'id'>) {
  const { devicePushTokens, notificationSettings } = profileOf({ ...context, runner });
  if (!notificationSettings.community) return;
  for (const token of [devicePushTokens.iosToken, devicePushTokens.androidToken]) {
    if (!token) continue;
    const box = boxOf(context.store, token);
    box.messages.push({ id: Math.max(Date.now(), (box.messages.at(-1)?.id ?? 0) + 1), ...message });
    box.wake?.();
  }
}

const { AF_DEEPLINK_CLUB, AF_ROUTE_CLUB, WEB_DOMAIN } = development;
const COMMUNITY = `https://${AF_DEEPLINK_CLUB}.${WEB_DOMAIN}/${AF_ROUTE_CLUB}/community`;

/** Tells an author what somebody else has done with their post or comment. */
export function tellAuthor(context: RunnerContext, id: string, deed: 'liked' | 'commented on') {
  const content = contentOrFail(context, id);
  const { runner: author } = content;
  if (author === context.runner || hasRejected(context, author, context.runner)) return;
  // Their comment may stand below somebody who has blocked them since.
  if (!isVisible({ ...context, runner: author }, content)) return;
  const kind = comments(context).get(id) ? 'comment' : 'post';
  push(context, author, {
    title: 'Kelvo community',
    body: `${profileOf(context).name} ${deed} your ${kind}`,
    link: `${COMMUNITY}?${kind}=${id}`,
  });
}

/** Answers as soon as there is a message newer than the last one that the phone has had: an event stream in pieces. */
export async function nextMessages({ store }: Context, token: string, after: number): Promise<Answer> {
  const box = boxOf(store, token);
  const fresh = () => box.messages.filter(({ id }) => id > after);
  if (fresh().length === 0) {
    await new Promise<void>((resolve) => {
      const timer = setTimeout(resolve, LONGEST_WAIT_MS).unref();
      // Only the phone's newest connection still has somebody at its end.
      box.wake?.();
      box.wake = () => {
        clearTimeout(timer);
        resolve();
      };
    });
  }
  const events = fresh().map(({ id, ...message }) => `id: ${id}\ndata: ${JSON.stringify(message)}\n\n`);
  return {
    headers: { 'Content-Type': 'text/event-stream', 'Cache-Control': 'no-store' },
    body: `retry: ${RECONNECT_MS}\n\n${events.join('')}`,
  };
}
