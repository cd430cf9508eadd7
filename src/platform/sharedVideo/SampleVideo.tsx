import { useVideoPlayer, type VideoPlayer, VideoView } from 'expo-video';
import { useEffect, useEffectEvent } from 'react';

import { buildConfig } from '../buildConfig';
import type { SharedVideoProps } from './types';

function steer(player: VideoPlayer, plays: boolean, isMuted: boolean) {
  player.muted = isMuted;
  if (!plays) player.pause();
  // At its end a player has nothing left to play.
  else if (player.duration && player.currentTime >= player.duration - 0.5) player.replay();
  else player.play();
}

/** The local backend has something to show for every id. */
export function SampleVideo({ videoId, height, plays, isMuted, ...events }: SharedVideoProps) {
  const uri = `${buildConfig('LOCAL_BACKEND')}/w/main/videos/${videoId}.m3u8`;
  const player = useVideoPlayer({ uri, contentType: 'hls' });

  useEffect(() => steer(player, plays, isMuted), [player, plays, isMuted]);

  const takeStatus = useEffectEvent((status: string) => {
    if (status === 'readyToPlay') events.onReady();
    if (status === 'error') events.onError();
  });
  const tellState = useEffectEvent((state: string) => events.onStateChange(state));
  useEffect(() => {
    takeStatus(player.status);
    const watches = [
      player.addListener('statusChange', ({ status }) => takeStatus(status)),
      player.addListener('playingChange', ({ isPlaying }) => {
        // It also stands still while it waits for its stream, and then goes on by itself.
        tellState(isPlaying ? 'playing' : player.status === 'loading' ? 'buffering' : 'paused');
      }),
      player.addListener('playToEnd', () => tellState('ended')),
    ];
    return () => watches.forEach((watch) => watch.remove());
  }, [player]);

  // Android's usual surface doesn't follow a screen that slides or fades.
  return <VideoView player={player} surfaceType="textureView" style={{ width: '100%', height }} />;
}
