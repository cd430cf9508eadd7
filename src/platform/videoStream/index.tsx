import { useVideoPlayer, type VideoPlayer, VideoView } from 'expo-video';
import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { AppState, StyleSheet } from 'react-native';

import { clock, type TimerId } from '../clock';
import { screen } from '../screen';
import type { VideoLoopProps, VideoStreamProps } from './types';

export type { VideoLoopProps, VideoStreamControls, VideoStreamProps } from './types';

function steer(player: VideoPlayer, plays: boolean, isMuted: boolean) {
  player.muted = isMuted;
  if (plays) player.play();
  else player.pause();
}

/** A video without controls that fills its parent and begins again at its end. */
export function VideoLoop({ uri, plays, isMuted, onLoaded }: VideoLoopProps) {
  const source = { uri, contentType: /\.m3u8($|\?)/.test(uri) ? 'hls' : 'auto' } as const;
  const player = useVideoPlayer(source, (created) => void (created.loop = true));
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

const PROGRESS_SECONDS = 0.25;
/** iOS pauses a video that leaves the full screen, and it takes this long to go on. */
const SETTLE_MS = 500;

/** A video that the app has its own buttons for. It fills its parent, and all of its picture is seen. */
export function VideoStream({ ref, uri, plays, isMuted, ...events }: VideoStreamProps) {
  const player = useVideoPlayer({ uri, contentType: 'hls' }, (created) => {
    created.timeUpdateEventInterval = PROGRESS_SECONDS;
    // In seconds. A class is watched from its start to its end, so there is no use in a larger store.
    created.bufferOptions = { preferredForwardBufferDuration: 30, minBufferForPlayback: 1 };
  });
  const view = useRef<VideoView>(null);
  const isFullScreen = useRef(false);
  const settling = useRef<TimerId>(null);

  useImperativeHandle(ref, () => ({
    seek: (seconds) => void (player.currentTime = seconds),
    enterFullScreen: () =>
      void screen
        .letTurn(true)
        .catch(() => {})
        .then(() => view.current?.enterFullscreen()),
    exitFullScreen: () => void (isFullScreen.current && view.current?.exitFullscreen()),
  }));

  const follow = useEffectEvent(() => {
    // An iPhone that is locked lets go of the television. Told to play now, it would sound from the pocket.
    const isAway = AppState.currentState === 'background' && !isFullScreen.current;
    steer(player, plays && !isAway, isMuted);
  });
  useEffect(() => follow(), [player, plays, isMuted]);

  const tellLoaded = useEffectEvent(() => events.onLoaded(player.duration));
  const tellError = useEffectEvent((reason: string) => events.onError(reason));
  const tellProgress = useEffectEvent((seconds: number) => events.onProgress(seconds));
  const tellEnd = useEffectEvent(() => events.onEnd());
  // Pulled headphones, their button or another app's sound: the system pauses the video, and plays it. One that waits for
  // its stream is "loading".
  const tellPlays = useEffectEvent(() => {
    const isHere = AppState.currentState === 'active' && !isFullScreen.current;
    if (isHere && player.playing !== plays && player.status === 'readyToPlay') events.onPlaysChange(player.playing);
  });
  useEffect(() => {
    let failing: TimerId | undefined;
    // Behind other apps iOS may let go of a video. The player loads it again on the return, and has to be told to go on.
    const takeStatus = (status: VideoPlayer['status'], reason = '') => {
      if (status === 'error') {
        failing = clock.setTimeout(() => player.status === 'error' && tellError(reason), SETTLE_MS);
      }
      if (status !== 'readyToPlay') return;
      tellLoaded();
      if (failing) follow();
      failing = undefined;
    };
    takeStatus(player.status);
    let telling: TimerId | undefined;
    const tellSoon = () => {
      clock.clearTimeout(telling);
      telling = clock.setTimeout(() => tellPlays(), SETTLE_MS);
    };
    const watches = [
      // The player pauses behind other apps, and doesn't go on by itself. Android counts its own full screen as one.
      AppState.addEventListener('change', (state) => {
        if (state !== 'active' || isFullScreen.current) return;
        follow();
        // Timers rest there as well. This one would be due before the player has begun.
        if (telling) tellSoon();
      }),
      player.addListener('statusChange', ({ status, error }) => takeStatus(status, error?.message)),
      player.addListener('timeUpdate', ({ currentTime }) => tellProgress(currentTime)),
      player.addListener('playToEnd', () => tellEnd()),
      player.addListener('playingChange', tellSoon),
    ];
    return () => {
      clock.clearTimeout(failing);
      clock.clearTimeout(telling);
      watches.forEach((watch) => watch.remove());
    };
  }, [player]);

  const leaveFullScreen = () => {
    isFullScreen.current = false;
    screen.letTurn(false).catch(() => {});
    settling.current = clock.setTimeout(() => {
      if (player.status === 'readyToPlay' && player.playing !== plays) events.onPlaysChange(player.playing);
    }, SETTLE_MS);
  };
  useEffect(
    () => () => {
      clock.clearTimeout(settling.current);
      if (isFullScreen.current) screen.letTurn(false).catch(() => {});
    },
    [],
  );

  return (
    <VideoView
      ref={view}
      testID="video-stream"
      player={player}
      contentFit="contain"
      nativeControls={false}
      allowsVideoFrameAnalysis={false}
      fullscreenOptions={{ enable: true, orientation: 'landscape' }}
      // Android's usual surface doesn't follow a screen that slides or fades.
      surfaceType="textureView"
      onFullscreenEnter={() => void (isFullScreen.current = true)}
      onFullscreenExit={leaveFullScreen}
      style={StyleSheet.absoluteFill}
    />
  );
}
