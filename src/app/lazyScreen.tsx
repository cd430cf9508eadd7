import { type ComponentProps, type ComponentType, useEffect, useState } from 'react';
import { View } from 'react-native';

import { clock } from '@/platform/clock';
import { useThemeColors } from '@/ui/theme';

const RETRY_MS = 1000;

/** Stands in a screen's place while its code loads. */
function Empty({ colour }: { colour?: string }) {
  const { background } = useThemeColors();
  return <View style={{ flex: 1, backgroundColor: colour ?? background }} />;
}

/** A browser without a connection can't fetch the code, so the screen's place stays empty until it is back. */
async function loadOnceConnected<T>(load: () => Promise<T>): Promise<T> {
  try {
    return await load();
  } catch (error) {
    if ((error as Error).name !== 'AsyncRequireError') throw error;
    await new Promise((resolve) => clock.setTimeout(() => resolve(undefined), RETRY_MS));
    return loadOnceConnected(load);
  }
}

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- no other type stands for all props
type AnyComponent = ComponentType<any>;

const waiting: (() => Promise<unknown>)[] = [];

/**
 * A part of the app whose code loads when it is first shown: the first screen comes sooner, in a browser above all.
 *
 *     const AccountStackNavigator = lazyScreen(() => import('./routeTable/account'), 'AccountStackNavigator');
 *
 * React's own `lazy` would keep the place empty for 300 ms, even when the code is there.
 */
export function lazyScreen<Name extends string, Module extends Record<Name, AnyComponent>>(
  load: () => Promise<Module>,
  name: Name,
  /** Of the empty place, where it isn't the theme's background. */
  colour?: string,
) {
  let loaded: AnyComponent | null = null;
  const prepare = async () => (loaded = (await load())[name]);
  waiting.push(prepare);

  return function LazyScreen(props: ComponentProps<Module[Name]>) {
    const [Screen, setScreen] = useState(() => loaded);

    useEffect(() => {
      if (Screen) return;
      loadOnceConnected(prepare).then(
        (found) => setScreen(() => found),
        (error: unknown) =>
          setScreen(() => {
            throw error;
          }),
      );
    }, [Screen]);

    return Screen ? <Screen {...props} /> : <Empty colour={colour} />;
  };
}

/**
 * Loads what hasn't been shown yet, one part after the other, so that it opens at once. The newest come first: the
 * screen that is open leads to them.
 */
export async function preloadScreens(): Promise<void> {
  for (let load = waiting.pop(); load; load = waiting.pop()) await load().catch(() => {});
}
