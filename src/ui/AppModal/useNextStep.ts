import { useEffect, useRef } from 'react';

/**
 * What a press in a modal leads to once that has hidden: iOS shows no other one before, and may not close a modal screen
 * beneath it. A modal that loses its screen goes with it, unless another lies on top.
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
