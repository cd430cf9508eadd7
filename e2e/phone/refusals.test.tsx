/** The phone tests must fail on what works in browsers only. Each of these has to be complained of. */
import { render } from '@testing-library/react-native/pure';
import { LinearGradient } from 'expo-linear-gradient';
import { Text, View } from 'react-native';
import { GestureDetector, GestureHandlerRootView, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { createWorld, expectComplaint, find, launch, tell } from './support/app';

const half = (value: number) => value / 2;
const maths = { half };

function InStyle() {
  const opacity = useSharedValue(1);
  return <Animated.View style={useAnimatedStyle(() => ({ opacity: half(opacity.get()) }))} />;
}

function ByList() {
  const shares = useSharedValue([1]);
  return <Animated.View style={useAnimatedStyle(() => ({ opacity: shares.get().map(half)[0] }))} />;
}

function InCallback() {
  const opacity = useSharedValue(0);
  return (
    <Animated.View
      style={{ opacity }}
      ref={() => opacity.set(withTiming(1, {}, () => void maths.half(opacity.get())))}
    />
  );
}

function InGesture() {
  const left = useSharedValue(0);
  const pan = usePanGesture({ onUpdate: ({ x }) => left.set(half(x)) });
  return (
    <GestureHandlerRootView>
      <GestureDetector gesture={pan}>
        <View />
      </GestureDetector>
    </GestureHandlerRootView>
  );
}

const styled = (style: object) => <View style={style} />;

test.each([
  [/<div> exists in browsers only/, <div />],
  [/prop className/, <View {...({ className: 'card' } as object)} />],
  [/style textWrap/, styled({ textWrap: 'balance' })],
  [/style position/, styled({ position: 'fixed' })],
  [/style height/, styled({ height: '100vh' })],
  [/style margin/, styled({ margin: '0 auto' })],
  [/style overflow/, styled({ overflow: 'auto' })],
  [/style transitionDuration/, styled({ transitionDuration: '200ms' })],
  [/style fontFamily/, <Text style={{ fontFamily: 'Manrope-Regular' }}>5 km</Text>],
  [/style position/, <LinearGradient colors={['red', 'blue']} style={{ position: 'sticky' } as object} />],
  [/style backgroundColor/, styled({ backgroundColor: 'currentColor' })],
  [/calls half, which is no worklet/, <InStyle />],
  [/calls half, which is no worklet/, <ByList />],
  [/calls maths.half, which is no worklet/, <InCallback />],
  [/calls half, which is no worklet/, <InGesture />],
])('%s', async (complaint, view) => {
  expectComplaint(complaint);
  await render(view);
});

test('a bare string in a view', async () => {
  await expect(render(<View>5 km</View>)).rejects.toThrow(/Text strings must be rendered within/);
});

test('what the engine lacks', () => {
  expect(() => document.title).toThrow();
  expect(() => [2, 1].toSorted()).toThrow();
  expect(() => new Intl.PluralRules()).toThrow();
  expect([Date.parse('March 5, 2026'), new Date('3/5/2026').getTime()]).toEqual([NaN, NaN]);
  expect(Date.parse(String(new Date(5000)))).toBe(5000);
});

test('a time limit runs out over an answer that doesn’t come, but not over a busy machine', async () => {
  const limit = jest.fn();
  setTimeout(limit, 500);
  Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, 600);
  await outside.inNoTime(outside.wait(600));
  await outside.wait(20);
  expect(limit).not.toHaveBeenCalled();

  const world = await createWorld();
  await tell(world, 'faults', { operation: 'GetUserInfo', delay: 60_000, times: 9 });
  expectComplaint(/Reading the profile failed/);
  await launch(world, { as: 'ana' });
  await find({ testID: 'train-tab' });
  await new Promise((resolve) => setTimeout(resolve, 2500));
});
