import { type ComponentRef, type RefObject, useEffect } from 'react';
import type { View } from 'react-native';

/** A finger on a card scrolls the list, until it has held the card: from then on the browser must leave it alone. */
export function useKeepFinger(view: RefObject<ComponentRef<typeof View> | null>, isHeld: { get(): boolean }): void {
  useEffect(() => {
    const element = view.current as unknown as EventTarget | null;
    const keep = (event: Event) => {
      if (isHeld.get() && event.cancelable) event.preventDefault();
    };
    element?.addEventListener('touchmove', keep, { passive: false });
    return () => element?.removeEventListener('touchmove', keep);
  }, [view, isHeld]);
}
