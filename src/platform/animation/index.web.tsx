import type { AnimationItem } from 'lottie-web';
import { type ComponentRef, useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';

import type { AnimationProps } from './types';

export type { AnimationProps, AnimationSource } from './types';

/** The player is fetched with the first animation, not with the app's first screen. */
const loadPlayer = () => import('./webPlayer');

export function PlayedAnimation({
  source,
  playing,
  loop,
  duration,
  layerColors,
  fit = 'contain',
  style,
  onFinish,
}: AnimationProps) {
  const box = useRef<ComponentRef<typeof View>>(null);
  const [player, setPlayer] = useState<AnimationItem | null>(null);
  const finish = useEffectEvent(() => onFinish?.());
  const colors = JSON.stringify(layerColors ?? {});

  useEffect(() => {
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
      })
      // A picture that moves is never all there is to say: its room stays empty.
      .catch(() => {});
    return () => {
      isGone = true;
      made?.destroy();
    };
  }, [source, loop, fit, colors]);

  useEffect(() => {
    if (!player) return;
    if (duration) player.setSpeed((player.getDuration() * 1000) / duration);
    if (playing) player.play();
    else player.pause();
  }, [player, playing, duration]);

  return <View ref={box} style={style} />;
}
