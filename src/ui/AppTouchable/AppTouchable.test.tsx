import { act, fireEvent, screen } from '@testing-library/react';
import { useState } from 'react';
import { Platform } from 'react-native';

import { simulatedDevice } from '@/platform/simulator';
import { TrackingEventType } from '@/services/analytics/types';
import { calls, renderInApp } from '@/testing';

import { AppTouchable, type AppTouchableProps } from '.';

const tracked = () => calls('analytics', 'track').map(([name]) => name);

async function show(props: AppTouchableProps) {
  await renderInApp(
    <AppTouchable trackingEvent={{ name: 'Save "COROS" Pressed', type: TrackingEventType.EVENT }} {...props} />,
  );
  jest.useFakeTimers();
  return screen.getByRole('button');
}

const pass = (ms: number) =>
  act(() => {
    jest.advanceTimersByTime(ms);
    simulatedDevice.clock.advance(ms);
  });

/** As long as the platform counts a press as a long one. */
function hold(button: HTMLElement) {
  fireEvent.mouseDown(button, { button: 0, buttons: 1 });
  pass(1000);
  fireEvent.mouseUp(button);
  fireEvent.click(button);
}

const haptics = () => simulatedDevice.calls.filter(({ call }) => call === 'play').map(({ args }) => args[0]);

afterEach(() => jest.useRealTimers());

test('a press acts first, then is tracked under its name in title case', async () => {
  const onPress = jest.fn(tracked);
  const button = await show({ haptic: 'selection', onPress });
  fireEvent.click(button);
  expect(haptics()).toEqual(['selection']);
  expect(onPress).toHaveReturnedWith([]);
  expect(tracked()).toEqual(['"Save \\"Coros\\" Pressed"']);
});

test('a slow press still acts, once, and is felt', async () => {
  const onPress = jest.fn();
  hold(await show({ onPress }));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(tracked()).toHaveLength(1);
  expect(haptics()).toEqual(['longPress']);
});

test('a long press takes the place of the press', async () => {
  const onPress = jest.fn();
  const onLongPress = jest.fn();
  hold(await show({ onPress, onLongPress }));
  expect(onLongPress).toHaveBeenCalledTimes(1);
  expect(onPress).not.toHaveBeenCalled();
  expect(tracked()).toHaveLength(1);
});

test('on a phone a long press counts although the finger moves meanwhile', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  const onPress = jest.fn();
  const onLongPress = jest.fn();
  const button = await show({ onPress, onLongPress });
  const touchAt = (pageX: number) => {
    const touches = [{ identifier: 0, target: button, pageX, pageY: 0 }];
    return { touches, changedTouches: touches };
  };
  fireEvent.touchStart(button, touchAt(0));
  pass(100);
  fireEvent.touchMove(button, touchAt(15));
  pass(1000);
  expect(onLongPress).toHaveBeenCalledTimes(1);
  fireEvent.touchEnd(button, { ...touchAt(15), touches: [] });
  fireEvent.click(button);
  expect(onPress).not.toHaveBeenCalled();
  fireEvent.click(button);
  expect(onPress).toHaveBeenCalledTimes(1);
});

function OffOnceHeld({ onLongPress }: Pick<AppTouchableProps, 'onLongPress'>) {
  const [isOff, setIsOff] = useState(false);
  return <AppTouchable disabled={isOff} onPressIn={() => setIsOff(true)} onLongPress={onLongPress} />;
}

test('on a phone what is disabled while it is held doesn’t act any more', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  const onLongPress = jest.fn();
  await renderInApp(<OffOnceHeld onLongPress={onLongPress} />);
  jest.useFakeTimers();
  const touches = [{ identifier: 0, target: screen.getByRole('button'), pageX: 0, pageY: 0 }];
  fireEvent.touchStart(screen.getByRole('button'), { touches, changedTouches: touches });
  pass(100);
  pass(1000);
  expect([haptics(), onLongPress.mock.calls]).toEqual([['longPress'], []]);
});

test('a disabled control answers with onDisabledPress alone, however long it is held', async () => {
  const onPress = jest.fn();
  const onLongPress = jest.fn();
  const onDisabledPress = jest.fn();
  const button = await show({ disabled: true, haptic: 'selection', onPress, onLongPress, onDisabledPress });
  fireEvent.click(button);
  hold(button);
  expect(onDisabledPress).toHaveBeenCalledTimes(2);
  expect(onPress).not.toHaveBeenCalled();
  expect(onLongPress).not.toHaveBeenCalled();
  expect(tracked()).toEqual([]);
  expect(haptics()).toEqual([]);
});

test('an area that shares a row is as high as its content on phones too, where a basis of 0 would win', async () => {
  const button = await show({ style: { flex: 1 } });
  expect(getComputedStyle(button.parentElement!).flex).toBe('1');
  expect(getComputedStyle(button).flex).not.toBe('1');
  expect(getComputedStyle(button).flexGrow).toBe('1');
});
