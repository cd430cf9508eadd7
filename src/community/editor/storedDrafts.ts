import type { CreateCommunityCommentInput, CreateCommunityPostInput } from '@/api';
import type { Attempt } from '@/running/saving/createOnce';
import { readDraft as read, storeDraft as store } from '@/services/drafts';

/** What is half written, with the try to send it whose answer is missing. */
export interface StoredDraft<Input = CreateCommunityCommentInput | CreateCommunityPostInput> extends Attempt<Input> {
  textContent: string;
  /** Of a post only, as is the space. */
  title?: string;
  spaceId?: string;
}

/** By the id of what a comment answers; `NEW_POST` has one too. */
export const readDraft = <Input>(place: string) => read<StoredDraft<Input>>(place);

export const storeDraft = (place: string, draft?: StoredDraft): void =>
  store(place, draft?.textContent || draft?.title || draft?.open ? draft : undefined);

export const NEW_POST = 'NEW_POST';

/** For a post about a run, whose card can't be kept: its words wait where the next post is written. */
export function keepAsNewPost({ title = '', textContent }: Pick<StoredDraft, 'title' | 'textContent'>): void {
  const earlier = readDraft<CreateCommunityPostInput>(NEW_POST);
  const words = earlier ? [earlier.textContent, title, textContent] : [textContent];
  storeDraft(NEW_POST, { title, ...earlier, textContent: words.filter(Boolean).join('\n') });
}

/** Tells of each try before it begins, and once its answer is there. */
export function watchedAttempt<Input>(
  open: Attempt<Input>['open'],
  onChange: (open: Attempt<Input>['open']) => void,
): Attempt<Input> {
  return {
    get open() {
      return open;
    },
    set open(next) {
      open = next;
      onChange(next);
    },
  };
}
