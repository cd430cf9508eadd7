import { act, fireEvent, render, screen } from '@testing-library/react';

import { simulatedDevice } from '@/platform/simulator';
import { AnalyticsContext } from '@/services/analytics/context';
import { type Analytics, TrackingEventType } from '@/services/analytics/types';

import { AppTouchable, type AppTouchableProps } from '.';

const order: string[] = [];
const track = jest.fn(() => order.push('tracked'));

function show(props: AppTouchableProps) {
  render(
    <AnalyticsContext value={{ track } as unknown as Analytics}>
      <AppTouchable trackingEvent={{ name: 'Save "COROS" Pressed', type: TrackingEventType.EVENT }} {...props} />
    </AnalyticsContext>,
  );
  return screen.getByRole('button');
}

/** As long as the platform counts a press as a long one. */
function hold(button: HTMLElement) {
  fireEvent.mouseDown(button, { button: 0, buttons: 1 });
  act(() => {
    jest.advanceTimersByTime(1000);
    simulatedDevice.clock.advance(1000);
  });
  fireEvent.mouseUp(button);
  fireEvent.click(button);
}

const haptics = () => simulatedDevice.calls.filter(({ call }) => call === 'play').map(({ args }) => args[0]);

beforeEach(() => {
  jest.useFakeTimers();
  simulatedDevice.reset();
  order.length = 0;
  track.mockClear();
});
afterEach(() => jest.useRealTimers());

test('a press acts first, then is tracked under its name in title case', () => {
  const button = show({ haptic: 'selection', onPress: () => order.push('pressed') });
  fireEvent.click(button);
  expect(haptics()).toEqual(['selection']);
  expect(order).toEqual(['pressed', 'tracked']);
  expect(track).toHaveBeenCalledWith('"Save \\"Coros\\" Pressed"', undefined);
});

test('a slow press still acts, once, and is felt', () => {
  const onPress = jest.fn();
  hold(show({ onPress }));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(track).toHaveBeenCalledTimes(1);
  expect(haptics()).toEqual(['longPress']);
});

test('a long press takes the place of the press', () => {
  const onPress = jest.fn();
  const onLongPress = jest.fn();
  hold(show({ onPress, onLongPress }));
  expect(onLongPress).toHaveBeenCalledTimes(1);
  expect(onPress).not.toHaveBeenCalled();
  expect(track).toHaveBeenCalledTimes(1);
});

test('a disabled control answers with onDisabledPress alone, however long it is held', () => {
  const onPress = jest.fn();
  const onLongPress = jest.fn();
  const onDisabledPress = jest.fn();
  const button = show({ disabled: true, haptic: 'selection', onPress, onLongPress, onDisabledPress });
  fireEvent.click(button);
  hold(button);
  expect(onDisabledPress).toHaveBeenCalledTimes(2);
  expect(onPress).not.toHaveBeenCalled();
  expect(onLongPress).not.toHaveBeenCalled();
  expect(track).not.toHaveBeenCalled();
  expect(haptics()).toEqual([]);
});
