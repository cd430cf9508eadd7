import type { CreateCommunityCommentInput, CreateCommunityPostInput } from '@/api';
import type { Attempt } from '@/running/saving/createOnce';
import { attempt as tryTo } from '@/services/guarded';
import { getObjectFromMkkvStorage, setObjectToMkkvStorage } from '@/services/store';

/** What is half written, with the try to send it whose answer is missing. */
export interface StoredDraft<Input = CreateCommunityCommentInput | CreateCommunityPostInput> extends Attempt<Input> {
  textContent: string;
  /** Of a post only, as is the space. */
  title?: string;
  spaceId?: string;
}

const all = () => getObjectFromMkkvStorage('UNSENT_CONTENT') ?? {};

/** By the id of what a comment answers; `NEW_POST` has one too. */
export const readDraft = <Input>(place: string) => all()[place] as StoredDraft<Input> | undefined;

/** The system may end the app at any moment. */
export function storeDraft(place: string, draft?: StoredDraft): void {
  const { [place]: _, ...others } = all();
  const isEmpty = !draft?.textContent && !draft?.title && !draft?.open;
  const drafts = isEmpty ? others : { ...others, [place]: draft };
  tryTo('Keeping what is half written', () => setObjectToMkkvStorage('UNSENT_CONTENT', drafts));
}

export const NEW_POST = 'NEW_POST';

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
