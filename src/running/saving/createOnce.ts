import { isUnanswered } from '@/services/isUnanswered';

interface Stored {
  id: string;
}

/**
 * The tries at creating one thing. It lives as long as what the runner has entered, not as the screen with the button:
 * they may leave that one and come back.
 */
export interface Attempt<Input> {
  /** The try whose answer is missing: the server may have done it all the same. */
  open?: { input: Input; before: readonly string[] };
}

export interface Way<Input, Created extends Stored> {
  /** All on the server that `input` may have created. What is there before the first try is somebody else's. */
  list: (input: Input) => Promise<readonly Stored[]>;
  /** Nothing of somebody else's looks like it. Then the first try needs no list. */
  isUnique?: boolean;
  create: (input: Input) => Promise<Created>;
  /**
   * Makes what an earlier try has created from `sent` into what is wanted now. Where that can't be changed, it deletes it
   * and answers nothing; then it is created anew.
   */
  change: (created: Stored, input: Input, sent: Input) => Promise<Created | undefined>;
}

/**
 * For a server that gives out the ids itself: creates a thing once, however often an answer is lost and Save pressed. Only
 * the first try does without the list.
 */
export async function createOnce<Input, Created extends Stored>(
  attempt: Attempt<Input>,
  input: Input,
  { list, isUnique, create, change }: Way<Input, Created>,
): Promise<Created> {
  const { open } = attempt;
  const listed = isUnique
    ? []
    : await list(input).catch((error: unknown) => {
        if (open || isUnanswered(error)) throw error;
        return undefined;
      });
  const before = listed?.map(({ id }) => id);
  // Asked after the list above, so that what arrives between the two isn't taken for somebody else's.
  const earlier = open && (await list(open.input)).find(({ id }) => !open.before.includes(id));
  const changed = earlier && (await change(earlier, input, open.input));
  if (!changed) attempt.open = before && { input, before };
  const created = changed ?? (await create(input));
  attempt.open = undefined;
  return created;
}
