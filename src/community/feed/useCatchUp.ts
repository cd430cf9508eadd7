import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import { clock } from '@/platform/clock';
import { useOnForeground } from '@/services/hooks/useOnForeground';
import { useOnReconnect } from '@/services/hooks/useOnReconnect';
import { logger } from '@/services/logger';
import { isRecorderBusy } from '@/services/recordingStatus';
import { ONE_HOUR_MS } from '@/text/time';

/** After a shorter break nothing moves under a reader's eyes. */
const FRESH_MS = ONE_HOUR_MS;

/** A feed stays mounted for days. It is asked for again once the runner is back at it, and not before. */
export function useCatchUp(ask: () => Promise<void>): void {
  const isFocused = useIsFocused();
  const askedAt = useRef<number>(undefined);

  const catchUp = () => {
    if (!isFocused || isRecorderBusy()) return;
    const now = clock.now();
    // It has asked by itself when it was opened.
    const last = askedAt.current ?? now;
    askedAt.current = last;
    if (now - last < FRESH_MS) return;
    askedAt.current = now;
    ask().catch((error: unknown) => {
      askedAt.current = last;
      logger.info('The community feed could not catch up', error);
    });
  };

  const catchUpOnFocus = useEffectEvent(catchUp);
  useEffect(() => catchUpOnFocus(), [isFocused]);
  useOnForeground({ waitTime: 0, onForeground: catchUp });
  useOnReconnect(catchUp);
}
