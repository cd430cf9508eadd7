import { z } from 'zod';

import { createComment, createPost, followSpace, react } from '../community/changes.ts';
import { follows } from '../community/content.ts';
import type { Context } from '../context.ts';
import { loginOf } from '../identity/logins.ts';
import { Refusal } from '../refusal.ts';

/** What another runner does meanwhile. */
export const actShape = z
  .strictObject({
    /** The name of a ready-made account, or an e-mail address; the coach when missing. */
    account: z.string(),
    /** A post or comment to like. */
    like: z.string(),
    reply: z.strictObject({ to: z.string(), content: z.string() }),
    /** Without a space, one that the runner follows. */
    post: z.strictObject({ title: z.string(), content: z.string().optional(), space: z.string().optional() }),
  })
  .partial();

export type Act = z.infer<typeof actShape>;

/** Answers the id of what was written, if anything was. */
export function act(context: Context, { account = 'coach', like, reply, post }: Act): string | null {
  const login = loginOf(context, account.includes('@') ? account : `${account}@example.com`);
  if (!login) throw new Refusal(`No account "${account}"`);
  const runner = { ...context, runner: login.id };
  if (like) react(runner, like, 'LIKE');
  if (reply) return createComment(runner, { parentId: reply.to, content: reply.content }).id;
  if (!post) return null;
  const spaceId = post.space ?? follows(context).ofRunner(login.id)[0]?.parent;
  if (!spaceId) throw new Refusal(`"${account}" follows no space`);
  followSpace(runner, spaceId);
  return createPost(runner, { spaceId, title: post.title, content: post.content ?? '' }).id;
}
