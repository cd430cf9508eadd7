import { type ComponentRef, useEffect, useRef } from 'react';
import { BackHandler, type View } from 'react-native';

/** Phones keep the focus in a modal view by themselves. Android's back button escapes, if `onEscape` says it did. */
export function useFocusInside(onEscape?: () => boolean) {
  useEffect(() => {
    if (!onEscape) return;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => onEscape());
    return () => subscription.remove();
  }, [onEscape]);
  return useRef<ComponentRef<typeof View>>(null);
}
