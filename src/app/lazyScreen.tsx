import { type ComponentProps, type ComponentType, useEffect, useState } from 'react';
import { View } from 'react-native';

import { type OnDemand, onDemand, useOnDemand } from '@/services/onDemand';
import { useIsSeen } from '@/ui/motion/useIsSeen';
import { useThemeColors } from '@/ui/theme';

import { postponeIdleJobs, whenIdle } from './whenIdle';

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- no other type stands for all props
type AnyComponent = ComponentType<any>;

const codeOf = new WeakMap<AnyComponent, OnDemand<unknown>>();

/** Stands in a screen's place while its code loads. */
function Empty({ colour }: { colour?: string }) {
  const { background } = useThemeColors();
  return <View style={{ flex: 1, backgroundColor: colour ?? background }} />;
}

/** The screen that is seen comes at once. Those behind it, such as the other tabs', follow when that one stands. */
function useScreenCode<Code>(code: OnDemand<Code>): Code | undefined {
  const isSeen = useIsSeen();
  const [isItsTurn, setIsItsTurn] = useState(false);
  const loaded = useOnDemand(code, isSeen || isItsTurn);

  useEffect(() => {
    if (isSeen) postponeIdleJobs();
    else if (!loaded) whenIdle(() => code.load().then(() => setIsItsTurn(true)), { isUrgent: true });
  }, [code, isSeen, loaded]);

  return loaded;
}

/**
 * How a route table names a screen or a stack, so that the start never waits for the code of what it doesn't show:
 *
 *     [route.ROUTE_MEET_COACH]: lazyScreen(() => import('@/train/introduction/MeetCoachScreen'), 'MeetCoachScreen'),
 *
 * Its stack loads it in an idle moment, so that it is usually there before it is opened.
 */
export function lazyScreen<Name extends string, Module extends Record<Name, AnyComponent>>(
  load: () => Promise<Module>,
  name: Name,
  /** Of the empty place, where it isn't the theme's background. */
  colour?: string,
) {
  const code = onDemand<Record<Name, AnyComponent>>(load);

  function LazyScreen(props: ComponentProps<Module[Name]>) {
    const Screen: AnyComponent | undefined = useScreenCode(code)?.[name];
    return Screen ? <Screen {...props} /> : <Empty colour={colour} />;
  }
  codeOf.set(LazyScreen, code);
  return LazyScreen;
}

/** Loads a lazy screen now. If that is over before it is first drawn, no empty place comes before it. */
export const loadScreen = async (screen: AnyComponent): Promise<unknown> => codeOf.get(screen)?.load();

/** Loads the lazy ones among these in idle moments, in their order. */
export function preloadScreens(screens: AnyComponent[]): void {
  for (const screen of [...screens].reverse()) {
    const code = codeOf.get(screen);
    if (code && !code.loaded()) whenIdle(code.load);
  }
}
