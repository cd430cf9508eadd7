import { act, fireEvent, render, screen } from '@testing-library/react';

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
