import type { CreateCommunityCommentInput, CreateCommunityPostInput } from '@/api';
import type { Attempt } from '@/running/saving/createOnce';
import { attempt as tryTo } from '@/services/guarded';
import { getObjectFromMkkvStorage, getStringFromMkkvStorage, setObjectToMkkvStorage, USER_ID } from '@/services/store';

/** What is half written, with the try to send it whose answer is missing. */
export interface StoredDraft<Input = CreateCommunityCommentInput | CreateCommunityPostInput> extends Attempt<Input> {
  textContent: string;
  /** Of a post only, as is the space. */
  title?: string;
  spaceId?: string;
}

const all = () => getObjectFromMkkvStorage('UNSENT_CONTENT') ?? {};

/** A draft outlives the sign-out, for its writer alone: a session may end in the middle of a sentence. */
function keyOf(place: string) {
  const writer = getStringFromMkkvStorage(USER_ID);
  return writer && `${writer} ${place}`;
}

/** By the id of what a comment answers; `NEW_POST` has one too. */
export function readDraft<Input>(place: string) {
  const key = keyOf(place);
  return key ? (all()[key] as StoredDraft<Input> | undefined) : undefined;
}

/** The system may end the app at any moment. An editor that closes because its writer has left changes nothing. */
export function storeDraft(place: string, draft?: StoredDraft): void {
  const key = keyOf(place);
  if (!key) return;
  const { [key]: _, ...others } = all();
  const isEmpty = !draft?.textContent && !draft?.title && !draft?.open;
  const drafts = isEmpty ? others : { ...others, [key]: draft };
  tryTo('Keeping what is half written', () => setObjectToMkkvStorage('UNSENT_CONTENT', drafts));
}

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
