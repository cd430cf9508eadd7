import type { CreateCommunityCommentInput } from '@/api';
import { onSignOut } from '@/services/signOut';

import type { ContentForm } from './contentForm';
import { readDraft, storeDraft, watchedAttempt } from './storedDrafts';

const joined = (...words: string[]) => words.filter(Boolean).join('\n');

/** What the runner answers to one post or comment. It waits there for them when they leave, or the app ends. */
function createDraft(contentId: string) {
  const stored = readDraft<CreateCommunityCommentInput>(contentId);
  let text = stored?.textContent ?? '';
  let shownIn: ContentForm | undefined;
  let sending: Promise<unknown> = Promise.resolve();
  const onItsWay: string[] = [];

  const isShown = () => !!shownIn && !shownIn.isClosed();
  const store = () => {
    if (drafts.get(contentId) !== draft) return;
    const written = isShown() ? shownIn!.read().values.textContent : text;
    storeDraft(contentId, { textContent: joined(...onItsWay, written), open: attempt.open });
  };
  const attempt = watchedAttempt(stored?.open, store);

  const draft = {
    attempt,
    text: () => text,
    /** The field on the screen has it from now on, until the answer is called: then it waits here again. */
    showIn(form: ContentForm) {
      shownIn = form;
      text = '';
      const stopStoring = form.subscribe(store);
      return () => {
        // What still waits for its picture goes out, and leaves the form empty.
        const keep = () => {
          if (form.read().isSending) return;
          stop();
          draft.giveBack(form.read().values.textContent);
        };
        const stop = form.subscribe(keep);
        keep();
        stopStoring();
      };
    },
    /** From a form that has closed: to the one that shows the draft now, if there is one. */
    giveBack(words: string) {
      if (isShown()) {
        const { values, change } = shownIn!.read();
        change({ textContent: joined(words, values.textContent) });
      } else {
        text = joined(words, text);
        store();
      }
    },
    /** One answer after another: each knows what has become of the last. */
    inTurn<T>(words: string, send: () => Promise<T>): Promise<T> {
      onItsWay.push(words);
      store();
      const sent = sending
        .then(() => {
          if (drafts.get(contentId) !== draft) throw new Error('Its writer has signed out');
          return send();
        })
        .finally(() => {
          onItsWay.splice(onItsWay.indexOf(words), 1);
          store();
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
