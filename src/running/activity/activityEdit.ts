import { isUnanswered, UpdateActivityDocument, type UpdateActivityInput } from '@/api';
import { clock } from '@/platform/clock';
import type { Kind } from '@/services/outbox';
import { checkPhoneWorkoutIsBackedUp } from '@/services/store';
import { activityEdit as texts } from '@/text/table/activityEdit';
import { ONE_DAY_MS } from '@/text/time';
import { Toast } from '@/ui/Toast';

import { isActivityGone } from './explainFailure';

/** New texts of an activity, under its id. */
export const activityEdit: Kind<UpdateActivityInput> = {
  name: 'activityEdit',
  async send(client, input) {
    if (checkPhoneWorkoutIsBackedUp(input.id)) throw new Error('The run itself goes first');
    return client.mutate({ mutation: UpdateActivityDocument, variables: { input } });
  },
  join: (earlier, later) => ({ ...earlier, ...later }),
  show: ({ id, ...changes }) => [[`Activity:${id}`, changes]],
  async isRefused(error, { isThere, since, client, payload }) {
    if (isUnanswered(error)) return false;
    // It takes the server a while to know a run that was just uploaded.
    return isThere || (clock.now() - since > ONE_DAY_MS && isActivityGone(client, payload.id));
  },
  tellRefused({ name, description, privateNote }) {
    const words = [name, description, privateNote].filter(Boolean).join('\n');
    if (words) Toast.show({ type: 'error', text1: texts.gone(words) });
  },
};
