import { useEffect, useRef } from 'react';

import type { VideoLoopProps } from './types';

export type { VideoLoopProps } from './types';

export function VideoLoop({ uri, plays, isMuted, onLoaded }: VideoLoopProps) {
  const player = useRef<HTMLVideoElement>(null);

  useEffect(() => {
    if (!plays) player.current?.pause();
    // Refused for a video that can't be loaded, which then stays hidden.
    else player.current?.play()?.catch(() => {});
  }, [plays, uri]);

  return (
    <video
      ref={player}
      src={uri}
      muted={isMuted}
      loop
      playsInline
      aria-hidden
      style={{ position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' }}
      onLoadedData={onLoaded}
    />
  );
}
