import { useEffect, useEffectEvent, useState } from 'react';

import { useAppClient } from '@/api';
import { activityEdit } from '@/running/activity/activityEdit';
import { explainFailure } from '@/running/activity/explainFailure';
import type { ActivityTexts } from '@/running/saving/useSaveInputs';
import { type EditDraft, readDraft, storeDraft } from '@/services/drafts';
import { logger } from '@/services/logger';
import { add } from '@/services/outbox';
import { strings } from '@/text';
import { Toast } from '@/ui/Toast';

type Changes = Partial<ActivityTexts>;

/**
 * What was refused, or typed when the app or the session ended. Its editor opens with it, unless it was overtaken: the
 * text has been changed since, perhaps on another device.
 */
export function useEditDraft(place: string, saved?: Changes): Changes {
  const [{ over, ...draft }] = useState(() => readDraft<EditDraft>(place) ?? {});
  for (const name of ['name', 'description', 'privateNote'] as const) {
    if (over && saved && over[name] !== saved[name]) delete draft[name];
  }
  return draft;
}

/** Whenever something else is `typed`: the system may end the app at any moment. */
export function useStoredEdit(place: string, typed: unknown, changes: Changes, over?: Changes): void {
  const isChanged = Object.keys(changes).length > 0;
  const store = useEffectEvent(() => storeDraft(place, isChanged ? { ...changes, over } : undefined));
  useEffect(() => {
    if (typed !== undefined) store();
  }, [place, typed]);
}

/** `save` answers whether the words are safe, with the server or on this phone. Else `problem` says why not. */
export function useSaveEdit(id: string, whatFailed: string, place = id) {
  const client = useAppClient();
  const [isSaving, setIsSaving] = useState(false);
  const [problem, setProblem] = useState<string>();

  async function save(changes: Changes): Promise<boolean> {
    setProblem(undefined);
    setIsSaving(true);
    let failure: string | undefined;
    try {
      if (!(await add(client, activityEdit, id, { id, ...changes }))) Toast.show({ text1: strings.common.keptOnPhone });
      storeDraft(place);
    } catch (error) {
      logger.error(whatFailed, error);
      failure = await explainFailure(client, id, error, strings.common.error);
    }
    setProblem(failure);
    setIsSaving(false);
    return !failure;
  }

  function discard(leave: () => void) {
    storeDraft(place);
    leave();
  }

  return { save, discard, isSaving, problem };
}
