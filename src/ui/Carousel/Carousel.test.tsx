import { act, renderHook } from '@testing-library/react';
import { Animated } from 'react-native';

import { useSwipedPages } from './useSwipedPages';

test('pages that come or go while others glide leave none half in sight', () => {
  const glide = (position: Animated.Value, toValue: number) =>
    Animated.timing(position, { toValue, duration: 300, useNativeDriver: false });
  const { result, rerender } = renderHook((last: number) => useSwipedPages({ last, width: 300, index: 0, glide }), {
    initialProps: 2,
  });
  const shown = () => {
    let value: number | undefined;
    result.current.position.stopAnimation((now) => (value = now));
    return value;
  };
  act(() => result.current.goTo(2));
  rerender(3);
  expect(shown()).toBe(2);
  rerender(1);
  expect(shown()).toBe(1);
});
