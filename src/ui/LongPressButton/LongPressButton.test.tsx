import { act, fireEvent, render, type RenderResult, screen } from '@testing-library/react';

import { simulatedDevice } from '@/platform/simulator';

import { LongPressButton } from '.';

const onFinish = jest.fn();
let view: RenderResult;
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
  view = render(<LongPressButton text="Hold to Finish" holdDuration={500} onFinish={onFinish} />);
});

test('runs its action only once it has been held long enough', () => {
  hold(0);
  hold(499);
  expect(onFinish).not.toHaveBeenCalled();
  hold(500);
  expect(onFinish).toHaveBeenCalledTimes(1);
});

test('a screen reader, which can’t hold, is asked for a second press on the same', () => {
  const nextLap = (index: number) => <LongPressButton text="Next Lap" index={index} onFinish={onFinish} />;
  const press = () => void fireEvent.click(screen.getByRole('button'));
  press();
  view.rerender(nextLap(1));
  press();
  view.rerender(nextLap(2));
  press();
  advance(10_000);
  press();
  expect(onFinish).not.toHaveBeenCalled();
  press();
  press();
  expect(onFinish).toHaveBeenCalledTimes(1);
});
