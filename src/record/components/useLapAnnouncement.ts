import { useEffect, useState } from 'react';

import { clock } from '@/platform/clock';

const SHOWN_MS = 6000;
/** Both when the card comes and when it goes. */
export const CARD_FADE = { delay: 1000, duration: 500 };

/**
 * Whether the card of a completed step is on the screen; each new lap starts its time afresh. The count is undefined
 * while a stored run is still being restored, whose laps are no news.
 */
export function useLapAnnouncement(lapCount: number | undefined) {
  const [seen, setSeen] = useState(lapCount);
  const [phase, setPhase] = useState<'gone' | 'shown' | 'leaving'>('gone');
  if (lapCount !== seen) {
    setSeen(lapCount);
    if (seen !== undefined && lapCount !== undefined && lapCount > seen) setPhase('shown');
  }

  useEffect(() => {
    if (phase === 'gone') return;
    const timer =
      phase === 'shown'
        ? clock.setTimeout(() => setPhase('leaving'), SHOWN_MS)
        : clock.setTimeout(() => setPhase('gone'), CARD_FADE.delay + CARD_FADE.duration);
    return () => clock.clearTimeout(timer);
  }, [phase, seen]);

  return { isShown: phase !== 'gone', isLeaving: phase === 'leaving' };
}
