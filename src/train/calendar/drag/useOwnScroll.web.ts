import { type ComponentRef, type RefObject, useEffect } from 'react';
import type { View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

/** A browser scrolls to a focused card by itself, and no finger could drag it there: the row's own offset takes that over. */
export function useOwnScroll(view: RefObject<ComponentRef<typeof View> | null>, scrollOffset: SharedValue<number>) {
  useEffect(() => {
    const row = view.current as unknown as HTMLElement;
    const takeOver = () => {
      if (!row.scrollLeft) return;
      scrollOffset.set(scrollOffset.get() - row.scrollLeft);
      row.scrollLeft = 0;
    };
    row.addEventListener('scroll', takeOver);
    return () => row.removeEventListener('scroll', takeOver);
  }, [view, scrollOffset]);
}
