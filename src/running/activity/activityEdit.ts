import { UpdateActivityDocument } from '@/api';
import type { ActivityTexts } from '@/running/saving/useSaveInputs';
import { type EditDraft, readDraft, storeDraft } from '@/services/drafts';
import { isUnanswered } from '@/services/isUnanswered';
import type { Kind } from '@/services/outbox';
import { checkPhoneWorkoutIsBackedUp } from '@/services/store';
import { returnWords } from '@/ui/returnWords';

/** New texts of an activity, under its id. */
export const activityEdit: Kind<Partial<ActivityTexts> & { id: string }> = {
  name: 'activityEdit',
  async send(client, input) {
    if (checkPhoneWorkoutIsBackedUp(input.id)) throw new Error('The run itself goes first');
    return client.mutate({ mutation: UpdateActivityDocument, variables: { input } });
  },
  join: (earlier, later) => ({ ...earlier, ...later }),
  show: ({ id, ...changes }) => [[`Activity:${id}`, changes]],
  isRefused: (error, { isThere }) => isThere && !isUnanswered(error),
  tellRefused({ id, ...changes }) {
    // Its editor opens with them.
    storeDraft(id, { ...changes, ...readDraft<EditDraft>(id) });
    returnWords(changes.name, changes.description, changes.privateNote);
  },
};
