import { useEffect, useEffectEvent, useRef, useSyncExternalStore } from 'react';

import { cast, type CastMedia, type CastMediaStatus } from '@/platform/cast';
import { logger } from '@/services/logger';

interface ReceiverOptions {
  media: CastMedia;
  /** Where it is to begin, in seconds. */
  position: () => number;
  /** It is about to show our video. */
  onLoad: () => void;
  /** What it says of our video; never of another that it shows. */
  onStatus: (status: CastMediaStatus) => void;
}

export const useCastSituation = () => useSyncExternalStore(cast.onChange, cast.situation, cast.situation);

/** Brings a video to the receiver that gets connected, and follows it there. Answers whether it is shown there. */
export function useReceiver({ media, position, onLoad, onStatus }: ReceiverOptions): boolean {
  const situation = useCastSituation();
  // Once for each connection: who starts something else there later is left alone.
  const hasLoaded = useRef(false);
  const hasPlayed = useRef(false);

  const follow = useEffectEvent(() => {
    const { state, media: shown } = cast.situation();
    if (state !== 'connected') {
      hasLoaded.current = false;
      hasPlayed.current = false;
      return;
    }
    // It hasn't told yet what it shows.
    if (shown === undefined) return;

    const isOver = shown?.state === 'finished' || shown?.state === 'idle';
    if (shown?.contentId === media.contentId && (hasPlayed.current || !isOver)) {
      hasLoaded.current = true;
      if (shown.state === 'playing') hasPlayed.current = true;
      onStatus(shown);
    } else if (!hasLoaded.current) {
      hasLoaded.current = true;
      onLoad();
      cast.load(media, position()).catch((error: unknown) => logger.error('No client to cast to', error));
    }
  });
  useEffect(() => {
    follow();
    return cast.onChange(() => follow());
  }, []);

  return situation.state === 'connected' && situation.media?.contentId === media.contentId;
}
