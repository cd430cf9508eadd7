import { useVideoPlayer, type VideoPlayer, VideoView } from 'expo-video';
import { useEffect, useEffectEvent } from 'react';
import { AppState, StyleSheet } from 'react-native';

import type { VideoLoopProps } from './types';

export type { VideoLoopProps } from './types';

function steer(player: VideoPlayer, plays: boolean, isMuted: boolean) {
  player.loop = true;
  player.muted = isMuted;
  if (plays) player.play();
  else player.pause();
}

/** A video without controls that fills its parent and begins again at its end. */
export function VideoLoop({ uri, plays, isMuted, onLoaded }: VideoLoopProps) {
  const player = useVideoPlayer({ uri, contentType: /\.m3u8($|\?)/.test(uri) ? 'hls' : 'auto' });
  const tellLoaded = useEffectEvent(onLoaded);

  useEffect(() => {
    steer(player, plays, isMuted);
    // The player pauses behind other apps, and doesn't go on by itself.
    const watch = AppState.addEventListener('change', (state) => state === 'active' && steer(player, plays, isMuted));
    return () => watch.remove();
  }, [player, plays, isMuted]);

  useEffect(() => {
    if (player.status === 'readyToPlay') tellLoaded();
    const watch = player.addListener('statusChange', ({ status }) => status === 'readyToPlay' && tellLoaded());
    return () => watch.remove();
  }, [player]);

  return (
    <VideoView
      player={player}
      contentFit="cover"
      nativeControls={false}
      allowsVideoFrameAnalysis={false}
      // Android's usual surface doesn't follow a screen that slides or fades.
      surfaceType="textureView"
      style={StyleSheet.absoluteFill}
    />
  );
}
