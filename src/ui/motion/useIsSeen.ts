import { NavigationContext } from '@react-navigation/native';
import { type RefObject, useContext, useEffect, useState, useSyncExternalStore } from 'react';
import type { HostInstance } from 'react-native';

import { viewport } from '@/platform/viewport';
import { appState } from '@/services/appState';

/**
 * Whether anybody can see the caller: the app is in front, its screen is focused and, where a view is given, that lies
 * within the window. Whatever moves or ticks without end rests while it isn't. Works outside of screens too.
 */
export function useIsSeen(view?: RefObject<HostInstance | null>): boolean {
  const isScreenSeen = useIsScreenSeen();
  const [isInWindow, setIsInWindow] = useState(true);

  useEffect(() => {
    if (isScreenSeen && view?.current) return viewport.watch(view.current, setIsInWindow);
  }, [isScreenSeen, view]);

  return isScreenSeen && (isInWindow || !view);
}

function useIsScreenSeen(): boolean {
  const screen = useContext(NavigationContext);

  const subscribe = (listener: () => void) => {
    const stops = [
      appState.subscribe(listener),
      screen?.addListener('focus', listener),
      screen?.addListener('blur', listener),
    ];
    return () => stops.forEach((stop) => stop?.());
  };
  // An inactive app still shows, as behind one of the system's questions.
  return useSyncExternalStore(subscribe, () => appState.current() !== 'background' && (screen?.isFocused() ?? true));
}
