import { type ComponentType, lazy, Suspense } from 'react';
import { View } from 'react-native';

import { useThemeColors } from '@/ui/theme';

/** What stands in a screen's place while its code loads. */
function Empty() {
  return <View style={{ flex: 1, backgroundColor: useThemeColors().background }} />;
}

/**
 * A part of the app whose code loads when it is first shown, or before by `preload`. It keeps the first screen fast
 * in a browser, and on phones leaves modules unevaluated until they are needed.
 */
export function lazyScreen<P extends object>(load: () => Promise<ComponentType<P>>) {
  let loading: Promise<{ default: ComponentType<P> }> | undefined;
  const loadOnce = () => (loading ??= load().then((component) => ({ default: component })));
  const Loaded = lazy(loadOnce);

  function LazyScreen(props: P) {
    return (
      <Suspense fallback={<Empty />}>
        <Loaded {...props} />
      </Suspense>
    );
  }
  LazyScreen.preload = () => void loadOnce();
  return LazyScreen;
}
