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

const TEXTS = ['name', 'description', 'privateNote'] as const;

/**
 * What was refused, or typed when the app or the session ended. An editor opens with it, unless it was overtaken: the text
 * has been changed since, perhaps on another device.
 */
export function useEditDraft(id: string, saved?: Changes): Changes {
  const [{ over, ...draft }] = useState(() => readDraft<EditDraft>(id) ?? {});
  for (const name of TEXTS) {
    if (saved && over?.[name] !== undefined && over[name] !== saved[name]) delete draft[name];
  }
  return draft;
}

/** The editors of one activity share what is half written. Each changes only the texts that it has. */
function storeEdit(id: string, changes: Changes, saved: Changes = {}): void {
  const { over, ...draft } = readDraft<EditDraft>(id) ?? {};
  for (const name of TEXTS) if (name in saved) delete draft[name];
  Object.assign(draft, changes);
  storeDraft(id, Object.keys(draft).length > 0 ? { ...draft, over: { ...over, ...saved } } : undefined);
}

/** Whenever something else is `typed`: the system may end the app at any moment. */
export function useStoredEdit(id: string, typed: unknown, changes: Changes, saved?: Changes): void {
  const store = useEffectEvent(() => storeEdit(id, changes, saved));
  useEffect(() => {
    if (typed !== undefined) store();
  }, [id, typed]);
}

/** `save` answers whether the words are safe, with the server or on this phone. Else `problem` says why not. */
export function useSaveEdit(id: string, whatFailed: string, saved?: Changes) {
  const client = useAppClient();
  const [isSaving, setIsSaving] = useState(false);
  const [problem, setProblem] = useState<string>();

  async function save(changes: Changes): Promise<boolean> {
    setProblem(undefined);
    setIsSaving(true);
    let failure: string | undefined;
    try {
      if (!(await add(client, activityEdit, id, { id, ...changes }))) Toast.show({ text1: strings.common.keptOnPhone });
      storeEdit(id, {}, saved);
    } catch (error) {
      logger.error(whatFailed, error);
      failure = await explainFailure(client, id, error, strings.common.error);
    }
    setProblem(failure);
    setIsSaving(false);
    return !failure;
  }

  function discard(leave: () => void) {
    storeEdit(id, {}, saved);
    leave();
  }

  return { save, discard, isSaving, problem };
}
