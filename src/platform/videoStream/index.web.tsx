import { useEffect, useImperativeHandle, useRef } from 'react';

import type { VideoLoopProps, VideoStreamProps } from './types';

export type { VideoLoopProps, VideoStreamControls, VideoStreamProps } from './types';

/** A browser refuses to play what can't be loaded, and what sounds before the page has been touched. */
function steer(player: HTMLVideoElement | null, plays: boolean) {
  if (!plays) player?.pause();
  else player?.play()?.catch(() => {});
}

export function VideoLoop({ uri, plays, isMuted, onLoaded }: VideoLoopProps) {
  const player = useRef<HTMLVideoElement>(null);

  useEffect(() => steer(player.current, plays), [plays, uri]);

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

export function VideoStream({ ref, uri, plays, isMuted, ...events }: VideoStreamProps) {
  const player = useRef<HTMLVideoElement>(null);
  const isFullScreen = () => document.fullscreenElement === player.current;

  useImperativeHandle(ref, () => ({
    seek: (seconds) => void (player.current!.currentTime = seconds),
    enterFullScreen: () => void player.current?.requestFullscreen?.().catch(() => {}),
    exitFullScreen: () => void (isFullScreen() && document.exitFullscreen()),
  }));

  useEffect(() => steer(player.current, plays), [plays, uri]);

  return (
    <video
      ref={player}
      src={uri}
      muted={isMuted}
      playsInline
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
