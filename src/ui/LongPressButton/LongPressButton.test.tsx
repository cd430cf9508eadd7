import { act, fireEvent, render, screen } from '@testing-library/react';
import { Platform } from 'react-native';

import { simulatedDevice } from '@/platform/simulator';

import { LongPressButton } from '.';

const onFinish = jest.fn();
const advance = (ms: number) => act(() => simulatedDevice.clock!.advance(ms));

/** Holds the Enter key, as a finger would hold the button. */
function hold(ms: number) {
  const button = screen.getByRole('button');
  fireEvent.keyDown(button, { key: 'Enter' });
  fireEvent.click(button);
  advance(ms);
  fireEvent.keyUp(button, { key: 'Enter' });
  advance(1);
}

beforeEach(() => {
  simulatedDevice.clock!.stop();
  onFinish.mockClear();
  render(<LongPressButton text="Hold to Finish" holdDuration={500} onFinish={onFinish} />);
});

test('runs its action only once it has been held long enough', () => {
  hold(0);
  hold(499);
  expect(onFinish).not.toHaveBeenCalled();
  hold(500);
  expect(onFinish).toHaveBeenCalledTimes(1);
});

test('takes a screen reader’s press, which comes without a touch, as meant', () => {
  fireEvent.click(screen.getByRole('button', { name: 'Hold to Finish' }));
  expect(onFinish).toHaveBeenCalledTimes(1);
});

test.each([0, 15])('on a phone it runs once, although the finger moves by %d points meanwhile', (way) => {
  jest.replaceProperty(Platform, 'OS', 'android');
  jest.useFakeTimers();
  const pass = (ms: number) => {
    act(() => void jest.advanceTimersByTime(ms));
    advance(ms);
  };
  const button = screen.getByRole('button');
  const touchAt = (pageX: number) => {
    const touches = [{ identifier: 0, target: button, pageX, pageY: 0 }];
    return { touches, changedTouches: touches };
  };
  fireEvent.touchStart(button, touchAt(0));
  pass(100);
  fireEvent.touchMove(button, touchAt(way));
  pass(399);
  expect(onFinish).not.toHaveBeenCalled();
  pass(1000);
  expect(onFinish).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
