import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';

/**
 * For leaving a screen after a request: acts once that is due and the screen is in front. Whoever has followed a
 * notification meanwhile isn't pulled away from there, and doesn't come back to a page that has had its day.
 */
export function useOnceInFront(isDue: boolean, act: () => void): void {
  const screen = use(NavigationContext);
  const onReady = useEffectEvent(act);
  useEffect(() => {
    if (!isDue) return;
    if (screen && !screen.isFocused()) return screen.addListener('focus', () => onReady());
    onReady();
  }, [isDue, screen]);
}
