import { type ComponentType, lazy, Suspense } from 'react';
import { View } from 'react-native';

import { useThemeColors } from '@/ui/theme';

/** Stands in a screen's place while its code loads. */
function Empty() {
  return <View style={{ flex: 1, backgroundColor: useThemeColors().background }} />;
}

const waiting: (() => Promise<unknown>)[] = [];

/**
 * A part of the app whose code loads when it is first shown: the first screen comes sooner, in a browser above all.
 *
 *     const AccountStackNavigator = lazyScreen(() => import('./routeTable/account'), 'AccountStackNavigator');
 */
export function lazyScreen<Name extends string, P extends object>(
  load: () => Promise<Record<Name, ComponentType<P>>>,
  name: Name,
) {
  const Loaded = lazy<ComponentType<P>>(async () => ({ default: (await load())[name] }));
  waiting.push(load);

  return function LazyScreen(props: P) {
    return (
      <Suspense fallback={<Empty />}>
        <Loaded {...props} />
      </Suspense>
    );
  };
}

/**
 * Loads what hasn't been shown yet, one part after the other, so that it opens at once. The newest come first: the
 * screen that is open leads to them.
 */
export async function preloadScreens(): Promise<void> {
  for (let load = waiting.pop(); load; load = waiting.pop()) await load().catch(() => {});
}
