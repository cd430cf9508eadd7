import { useEffect, useState } from 'react';

import { useOnceInFront } from '@/services/hooks/useOnceInFront';

import { whenAllGone } from './useTurn';

/**
 * For what leads from a dialog to elsewhere: closes it, and acts once it has gone and its screen is in front. Before, iOS
 * may not close a modal screen beneath it, and one that loses its screen stays behind and takes every touch.
 */
export function useCloseFor(onClose?: () => void) {
  const [next, setNext] = useState<() => void>();
  const [hasGone, setHasGone] = useState(false);
  const isDue = !!next;
  useEffect(() => (isDue ? whenAllGone(() => setHasGone(true)) : undefined), [isDue]);
  useOnceInFront(isDue && hasGone, () => {
    setNext(undefined);
    setHasGone(false);
    next?.();
  });

  return (step?: () => void) => {
    setNext(() => step);
    onClose?.();
  };
}
