import { useIsFocused } from '@react-navigation/native';
import { createContext, type ReactNode, use, useEffect, useEffectEvent, useRef } from 'react';
import { type HostInstance, View } from 'react-native';

/** Scrolls the page until this part of it stands right below the small header. */
export const ScrollToContext = createContext<(part: HostInstance | null) => void>(() => {});

interface InSightProps {
  /** Each new value brings the content into sight again. */
  cue?: string;
  children: ReactNode;
}

/** What has changed on the page while the runner was elsewhere, or had scrolled away from it. */
export function InSight({ cue, children }: InSightProps) {
  const part = useRef<HostInstance>(null);
  const shown = useRef<string>(undefined);
  const scrollTo = use(ScrollToContext);
  const isFocused = useIsFocused();
  const follow = useEffectEvent(() => {
    if (cue && cue !== shown.current) scrollTo(part.current);
    shown.current = cue;
  });
  useEffect(() => {
    if (isFocused) follow();
  }, [cue, isFocused]);
  return (
    <View ref={part} collapsable={false}>
      {children}
    </View>
  );
}
