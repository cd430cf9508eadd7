import { useCallback, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/** The height a view was laid out with, 0 until then, and the handler to give it as `onLayout`. */
export function useMeasuredHeight() {
  const [height, setHeight] = useState(0);
  const onLayout = useCallback((event: LayoutChangeEvent) => setHeight(event.nativeEvent.layout.height), []);
  return [height, onLayout] as const;
}
