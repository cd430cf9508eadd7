import { simulatedDevice, type SimulatedState, simulateState } from '../simulator';
import { backendAddress } from '../simulator/panel/backend';
import { WebVideo } from '../videoStream/WebVideo';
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
  return (
    <WebVideo
      data-video-id={videoId}
      uri={state.get().fails ? '/no-video' : `${backendAddress()}/videos/${videoId}.m3u8`}
      plays={plays}
      muted={isMuted}
      controls
      style={{ width: '100%', height, display: 'block' }}
      onLoadedData={onReady}
      onPlaying={() => onStateChange('playing')}
      onPause={() => onStateChange('paused')}
      onEnded={() => onStateChange('ended')}
      onError={onError}
    />
  );
}
