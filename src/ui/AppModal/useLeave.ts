import { useEffect, useState } from 'react';

import { useOnceInFront } from '@/services/hooks/useOnceInFront';

import { whenAllGone } from './useTurn';

/** For leaving a screen after a question on it, which closes as this becomes due: iOS may not close a modal screen before. */
export function useLeave(isDue: boolean, leave: () => void): void {
  const [isFree, setIsFree] = useState(false);
  useEffect(() => (isDue ? whenAllGone(() => setIsFree(true)) : undefined), [isDue]);
  useOnceInFront(isDue && isFree, leave);
}
