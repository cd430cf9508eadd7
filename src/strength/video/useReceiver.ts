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

const isOver = (shown: CastMediaStatus | null | undefined) => shown?.state === 'finished' || shown?.state === 'idle';

/** Brings a video to the receiver that gets connected, and follows it there. */
export function useReceiver({ media, position, onLoad, onStatus }: ReceiverOptions) {
  const situation = useCastSituation();
  // Once for each connection: who starts something else there later is left alone.
  const hasLoaded = useRef(false);
  const hasPlayed = useRef(false);
  /** A status is followed once: its position is that of the moment when it came. */
  const followed = useRef<CastMediaStatus>(null);

  const load = () => {
    hasLoaded.current = true;
    hasPlayed.current = false;
    onLoad();
    cast.load(media, position()).catch((error: unknown) => logger.error('No client to cast to', error));
  };

  const follow = useEffectEvent(() => {
    const { state, media: shown } = cast.situation();
    if (state !== 'connected') {
      hasLoaded.current = false;
      hasPlayed.current = false;
      return;
    }
    // It hasn't told yet what it shows.
    if (shown === undefined) return;

    if (shown?.contentId === media.contentId && (hasPlayed.current || !isOver(shown))) {
      if (shown === followed.current) return;
      followed.current = shown;
      hasLoaded.current = true;
      // Its end is told once, though the receiver goes on saying so.
      hasPlayed.current = !isOver(shown) && (hasPlayed.current || shown.state === 'playing');
      onStatus(shown);
    } else if (!hasLoaded.current) load();
  });
  useEffect(() => {
    follow();
    return cast.onChange(() => follow());
  }, []);

  const isConnected = situation.state === 'connected';
  const shown = situation.media;
  const isOurs = shown?.contentId === media.contentId;
  return {
    isCasting: isConnected && isOurs && !isOver(shown),
    play() {
      if (!isConnected) return;
      // A receiver forgets what has ended.
      if (shown === null || (isOurs && isOver(shown))) load();
      else if (isOurs) cast.play();
    },
  };
}
