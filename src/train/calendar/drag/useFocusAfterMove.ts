import { type ComponentRef, type RefObject, useEffect } from 'react';
import type { View } from 'react-native';

import { focusOn } from '@/ui/focusOn';

let movedId: string | undefined;

/** A moved card is made anew on its other day. Announce a move without a finger, and the focus goes along. */
export function useFocusAfterMove(id: string, view: RefObject<ComponentRef<typeof View> | null>): () => void {
  useEffect(() => {
    if (movedId !== id || !view.current) return;
    movedId = undefined;
    focusOn(view.current);
  }, [id, view]);
  return () => {
    movedId = id;
  };
}
