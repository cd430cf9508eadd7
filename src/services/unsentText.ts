import { useEffect } from 'react';

import { createListeners } from '@/platform/listeners';

const editors = new Set<object>();
const listeners = createListeners();

/** The runner is writing something that would be lost with its screen: no link may lead away from there. */
export const isTextUnsent = (): boolean => editors.size > 0;

/** Tells when it has been sent or given up. */
export const onTextGone = listeners.add;

export function useUnsentText(hasText: boolean): void {
  useEffect(() => {
    if (!hasText) return;
    const editor = {};
    editors.add(editor);
    return () => {
      editors.delete(editor);
      if (!isTextUnsent()) listeners.tell();
    };
  }, [hasText]);
}
