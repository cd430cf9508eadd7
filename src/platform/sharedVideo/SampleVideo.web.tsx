import { useEffect, useRef } from 'react';

import { simulatedDevice, type SimulatedState, simulateState } from '../simulator';
import { backendAddress } from '../simulator/panel/backend';
import type { SharedVideoProps } from './types';

declare module '../simulator' {
  interface SimulatedDevice {
    video: SimulatedState<{ fails: boolean }>;
  }
}

const state = simulateState('video', { fails: false });

simulatedDevice.video = state;

/** The local backend has something to show for every id. */
export function SampleVideo({ videoId, height, plays, isMuted, onReady, onStateChange, onError }: SharedVideoProps) {
  const player = useRef<HTMLVideoElement>(null);

  useEffect(() => {
    if (!plays) player.current?.pause();
    // Refused until the page has been touched; the runner can still press play.
    else player.current?.play()?.catch(() => {});
  }, [plays]);

  return (
    <video
      ref={player}
      data-video-id={videoId}
      src={state.get().fails ? '/no-video' : `${backendAddress()}/videos/${videoId}.m3u8`}
      muted={isMuted}
      controls
      playsInline
      style={{ width: '100%', height, display: 'block' }}
      onLoadedData={onReady}
      onPlaying={() => onStateChange('playing')}
      onPause={() => onStateChange('paused')}
      onEnded={() => onStateChange('ended')}
      onError={onError}
    />
  );
}
