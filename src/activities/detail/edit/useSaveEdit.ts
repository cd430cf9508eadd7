import { useEffect, useState } from 'react';

import { useAppClient } from '@/api';
import { activityEdit } from '@/running/activity/activityEdit';
import { explainFailure } from '@/running/activity/explainFailure';
import type { ActivityTexts } from '@/running/saving/useSaveInputs';
import { readDraft, storeDraft } from '@/services/drafts';
import { logger } from '@/services/logger';
import { add } from '@/services/outbox';
import { strings } from '@/text';
import { Toast } from '@/ui/Toast';

type Changes = Partial<ActivityTexts>;

/** What was refused, or typed when the session ended behind another screen. Its editor opens with it. */
export function useEditDraft(id: string): Changes {
  const [draft] = useState(() => readDraft<Changes>(id) ?? {});
  useEffect(() => storeDraft(id), [id]);
  return draft;
}

/** `save` answers whether the words are safe, with the server or on this phone. Else `problem` says why not. */
export function useSaveEdit(id: string, whatFailed: string) {
  const client = useAppClient();
  const [isSaving, setIsSaving] = useState(false);
  const [problem, setProblem] = useState<string>();

  async function save(changes: Changes): Promise<boolean> {
    storeDraft(id);
    setProblem(undefined);
    setIsSaving(true);
    let failure: string | undefined;
    try {
      if (!(await add(client, activityEdit, id, { id, ...changes }))) Toast.show({ text1: strings.common.keptOnPhone });
    } catch (error) {
      logger.error(whatFailed, error);
      // The app may end, or the runner be elsewhere by now.
      storeDraft(id, changes);
      failure = await explainFailure(client, id, error, strings.common.error);
    }
    setProblem(failure);
    setIsSaving(false);
    return !failure;
  }

  function discard(leave: () => void) {
    storeDraft(id);
    leave();
  }

  return { save, discard, isSaving, problem };
}
