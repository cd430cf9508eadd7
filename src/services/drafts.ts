import type { ActivityTexts } from '@/running/saving/useSaveInputs';

import { attempt } from './guarded';
import {
  getObjectFromMkkvStorage,
  getStringFromMkkvStorage,
  type ObjectForms,
  setObjectToMkkvStorage,
  USER_ID,
} from './store';

/** Half-written texts of an activity, and what stood in their place. Earlier versions didn't note that. */
export type EditDraft = Partial<ActivityTexts> & { over?: Partial<ActivityTexts> };

/** A half-written note on a workout or an exercise, and the one that stood there. */
export interface NoteDraft {
  text: string;
  before: string;
}

type Draft = ObjectForms['UNSENT_CONTENT'][string];

const all = () => getObjectFromMkkvStorage('UNSENT_CONTENT') ?? {};

/** A draft outlives the sign-out, for its writer alone: a session may end in the middle of a sentence. */
const keyOf = (place: string) => `${getStringFromMkkvStorage(USER_ID)} ${place}`;

/** What is half written at a place, which may be the id of what the words are about. */
export const readDraft = <Written>(place: string) => all()[keyOf(place)] as Written | undefined;

/** The system may end the app at any moment. An editor that closes because its writer has left changes nothing. */
export function storeDraft(place: string, draft?: Draft): void {
  if (!getStringFromMkkvStorage(USER_ID)) return;
  const drafts = { ...all(), [keyOf(place)]: draft };
  attempt('Keeping what is half written', () => setObjectToMkkvStorage('UNSENT_CONTENT', drafts));
}

/** Their account is gone. */
export function dropDraftsOf(writer: string | undefined): void {
  const others = Object.entries(all()).filter(([key]) => !key.startsWith(`${writer} `));
  attempt('Dropping what is half written', () => setObjectToMkkvStorage('UNSENT_CONTENT', Object.fromEntries(others)));
}
