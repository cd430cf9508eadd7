import type { AnimationItem } from 'lottie-web';
import { type ComponentRef, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { viewport } from '../viewport';
import type { AnimationProps } from './types';

export type { AnimationProps, AnimationSource } from './types';

/** The player is fetched with the first animation that comes into the window, not with the app's first screen. */
const loadPlayer = () => import('./webPlayer');

export function PlayedAnimation({
  source,
  playing,
  loop,
  duration,
  layerColors,
  fit = 'contain',
  style,
  onLoad,
  onFinish,
}: AnimationProps) {
  const box = useRef<ComponentRef<typeof View>>(null);
  const [player, setPlayer] = useState<AnimationItem | null>(null);
  const tellLoaded = useEffectEvent(() => onLoad?.());
  const finish = useEffectEvent(() => onFinish?.());
  const colors = JSON.stringify(layerColors ?? {});
  const [isWanted, setIsWanted] = useState(false);

  useEffect(() => {
    if (!isWanted && box.current) return viewport.watch(box.current, setIsWanted);
  }, [isWanted]);

  useEffect(() => {
    if (!isWanted) return;
    let isGone = false;
    let made: AnimationItem | undefined;
    loadPlayer()
      .then(({ createPlayer }) =>
        createPlayer(source, { loop, fit, colors: JSON.parse(colors) }, () =>
          isGone ? null : (box.current as unknown as Element),
        ),
      )
      .then((item) => {
        if (!item) return;
        made = item;
        item.addEventListener('complete', finish);
        setPlayer(item);
        tellLoaded();
      })
      // A picture that moves is never all there is to say: its room stays empty.
      .catch(() => {});
    return () => {
      isGone = true;
      made?.destroy();
    };
  }, [isWanted, source, loop, fit, colors]);

  useEffect(() => {
    if (!player) return;
    if (duration) player.setSpeed((player.getDuration() * 1000) / duration);
    if (!playing) return player.pause();
    if (isAtEnd(player)) player.stop();
    player.play();
    if (!duration) return restWhileScrolling(player);
  }, [player, playing, duration]);

  return <View ref={box} style={[styles.apart, style]} />;
}

const isAtEnd = ({ loop, currentFrame, totalFrames }: AnimationItem) => !loop && currentFrame >= totalFrames - 1;

const STILL_AFTER_MS = 150;

/** A browser draws animations on the thread that fills a moving list, and together they would miss frames. */
function restWhileScrolling(player: AnimationItem) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const rest = () => {
    if (isAtEnd(player)) return;
    player.pause();
    clearTimeout(timer);
    timer = setTimeout(() => player.play(), STILL_AFTER_MS);
  };
  document.addEventListener('scroll', rest, { capture: true, passive: true });
  return () => {
    document.removeEventListener('scroll', rest, { capture: true });
    clearTimeout(timer);
  };
}

const styles = StyleSheet.create({
  // A new frame then lays out and paints nothing around it.
  apart: { contain: 'content', willChange: 'transform' } as ViewStyle,
});
