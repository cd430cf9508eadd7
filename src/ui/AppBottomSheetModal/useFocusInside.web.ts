import { type ComponentRef, useEffect, useEffectEvent, useRef } from 'react';
import type { View } from 'react-native';

const FOCUSABLE = 'a[href], button, input, textarea, select, [tabindex="0"]';

/** Moves the focus into the view, keeps Tab inside and gives the focus back at the end. */
export function useFocusInside(onEscape?: () => void) {
  const view = useRef<ComponentRef<typeof View>>(null);
  const escape = useEffectEvent(() => onEscape?.());

  useEffect(() => {
    const layer = view.current as unknown as HTMLElement;
    const before = document.activeElement as HTMLElement | null;
    layer.tabIndex = -1;
    layer.style.outline = 'none';
    // The sheet, after its backdrop. The browser would scroll it to a field that takes the focus while it still rises.
    (layer.lastElementChild as HTMLElement).style.overflow = 'clip';
    if (!layer.contains(before)) layer.focus({ preventScroll: true });

    function onKeyDown(event: KeyboardEvent) {
      if (event.key === 'Escape') {
        event.stopPropagation();
        escape();
      }
      if (event.key !== 'Tab') return;
      const stops = [...layer.querySelectorAll<HTMLElement>(FOCUSABLE)].filter((stop) => stop.tabIndex >= 0);
      const [from, to] = event.shiftKey ? [stops[0], stops.at(-1)] : [stops.at(-1), stops[0]];
      if (document.activeElement !== from && document.activeElement !== layer) return;
      event.preventDefault();
      to?.focus();
    }

    layer.addEventListener('keydown', onKeyDown);
    return () => {
      layer.removeEventListener('keydown', onKeyDown);
      before?.focus({ preventScroll: true });
    };
  }, []);

  return view;
}
