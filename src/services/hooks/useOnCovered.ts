import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';

/** Acts when another screen takes the front from the caller's own; never outside of screens. */
export function useOnCovered(act: () => unknown): void {
  const screen = use(NavigationContext);
  const onCovered = useEffectEvent(() => void act());
  useEffect(() => screen?.addListener('blur', () => onCovered()), [screen]);
}
