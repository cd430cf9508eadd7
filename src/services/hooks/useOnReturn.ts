import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { clock } from '@/platform/clock';

import { useTimeout } from './useTimeout';

/** Lets a screen finish opening first. */
export const AFTER_FOCUS_MS = 250;

/** Brings an open screen up to date when the runner comes back to it: not when it is opened, nor before it is painted. */
export function useOnReturn(act: () => unknown): void {
  const navigation = useNavigation();
  const timer = useTimeout();
  const onReturn = useEffectEvent(() => void act());
  useEffect(() => {
    // A screen that opens in front hears of that, too.
    let isAway = !navigation.isFocused();
    const stops = [
      navigation.addListener('focus', () => {
        if (isAway) timer.current = clock.setTimeout(() => onReturn(), AFTER_FOCUS_MS);
        isAway = false;
      }),
      navigation.addListener('blur', () => {
        isAway = true;
        clock.clearTimeout(timer.current);
      }),
    ];
    return () => stops.forEach((stop) => stop());
  }, [navigation, timer]);
}
