import { useImperativeHandle, useRef } from 'react';

import type { VideoLoopProps, VideoStreamProps } from './types';
import { WebVideo } from './WebVideo';

export type { VideoLoopProps, VideoStreamControls, VideoStreamProps } from './types';

export function VideoLoop({ uri, plays, isMuted, onLoaded }: VideoLoopProps) {
  return (
    <WebVideo
      uri={uri}
      plays={plays}
      muted={isMuted}
      loop
      aria-hidden
      style={{ position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' }}
      onLoadedData={onLoaded}
    />
  );
}

export function VideoStream({ ref, uri, plays, isMuted, ...events }: VideoStreamProps) {
  const player = useRef<HTMLVideoElement>(null);
  const isFullScreen = () => document.fullscreenElement === player.current;

  useImperativeHandle(ref, () => ({
    seek: (seconds) => void (player.current!.currentTime = seconds),
    enterFullScreen: () => void player.current?.requestFullscreen?.().catch(() => {}),
    exitFullScreen: () => void (isFullScreen() && document.exitFullscreen()),
  }));

  return (
    <WebVideo
      ref={player}
      uri={uri}
      plays={plays}
      muted={isMuted}
      style={{ position: 'absolute', width: '100%', height: '100%', objectFit: 'contain' }}
      onLoadedData={({ currentTarget }) => events.onLoaded(currentTarget.duration)}
      onTimeUpdate={({ currentTarget }) => events.onProgress(currentTarget.currentTime)}
      onEnded={events.onEnd}
      onError={({ currentTarget }) => events.onError(currentTarget.error?.message ?? '')}
      onPlay={() => isFullScreen() && events.onPlaysChange(true)}
      onPause={({ currentTarget }) => isFullScreen() && !currentTarget.ended && events.onPlaysChange(false)}
    />
  );
}
