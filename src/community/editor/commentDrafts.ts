import type { CreateCommunityCommentInput } from '@/api';
import type { Attempt } from '@/running/saving/createOnce';
import { onSignOut } from '@/services/signOut';

import type { ContentForm } from './contentForm';

const joined = (...words: string[]) => words.filter(Boolean).join('\n');

/** What the runner answers to one post or comment. It waits there for them when they leave. */
function createDraft(contentId: string) {
  let text = '';
  let shownIn: ContentForm | undefined;
  let sending: Promise<unknown> = Promise.resolve();
  const draft = {
    attempt: {} as Attempt<CreateCommunityCommentInput>,
    text: () => text,
    /** The field on the screen has it from now on, until the answer is called: then it waits here again. */
    showIn(form: ContentForm) {
      shownIn = form;
      text = '';
      return () => {
        // What still waits for its picture goes out, and leaves the form empty.
        const keep = () => {
          if (form.read().isSending) return;
          stop();
          draft.giveBack(form.read().values.textContent);
        };
        const stop = form.subscribe(keep);
        keep();
      };
    },
    /** From a form that has closed: to the one that shows the draft now, if there is one. */
    giveBack(words: string) {
      if (!shownIn || shownIn.isClosed()) return void (text = joined(words, text));
      const { values, change } = shownIn.read();
      change({ textContent: joined(words, values.textContent) });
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
