import { useEffect, useRef } from 'react';

/**
 * What a press in a modal leads to once that has hidden: iOS shows no other one before, and a modal that loses its screen
 * stays behind and takes every touch.
 */
export function useNextStep(isOpen: boolean, onClose?: () => void) {
  const next = useRef<() => void>(undefined);
  useEffect(() => {
    if (isOpen) next.current = undefined;
  }, [isOpen]);

  return {
    closeFor(step?: () => void) {
      next.current = step;
      onClose?.();
    },
    /** For the modal's `onHidden`. */
    goOn() {
      const step = next.current;
      next.current = undefined;
      step?.();
    },
  };
}
