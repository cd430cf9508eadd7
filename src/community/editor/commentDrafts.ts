import type { CreateCommunityCommentInput } from '@/api';
import type { Attempt } from '@/running/saving/createOnce';
import { onSignOut } from '@/services/signOut';

/** What the runner answers to one post or comment. It waits there for them when they leave. */
function createDraft(contentId: string) {
  let text = '';
  let sending: Promise<unknown> = Promise.resolve();
  const draft = {
    attempt: {} as Attempt<CreateCommunityCommentInput>,
    text: () => text,
    /** The field on the screen has it now. */
    take() {
      text = '';
    },
    /** The screen has closed, or could not send this after that. */
    keep(words: string) {
      text = [words, text].filter(Boolean).join('\n');
    },
    /** One answer after another: each knows what has become of the last. */
    inTurn<T>(send: () => Promise<T>): Promise<T> {
      const sent = sending.then(() => {
        if (drafts.get(contentId) !== draft) throw new Error('Its writer has signed out');
        return send();
      });
      sending = sent.catch(() => {});
      return sent;
    },
  };
  return draft;
}

export type CommentDraft = ReturnType<typeof createDraft>;

const drafts = new Map<string, CommentDraft>();
onSignOut('comment drafts', () => drafts.clear());

export function draftFor(contentId: string): CommentDraft {
  const draft = drafts.get(contentId) ?? createDraft(contentId);
  drafts.set(contentId, draft);
  return draft;
}
