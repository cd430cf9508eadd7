import { act, render } from '@testing-library/react';

import { simulatedDevice } from '@/platform/simulator';
import { logger } from '@/services/logger';

import { ExerciseLottie } from './ExerciseLottie';

const advance = (ms: number) => act(() => simulatedDevice.clock!.advance(ms));

beforeEach(() => simulatedDevice.clock!.stop());

test('drawings load in their turn, and again after the exercise was active', () => {
  const exercise = (active: boolean) => <ExerciseLottie lottieId="BOX_JUMP" active={active} loadDelay={400} />;
  const { container, rerender } = render(exercise(false));
  const drawing = () => container.querySelector('img');
  advance(399);
  expect(drawing()).toBeNull();
  advance(1);
  expect(drawing()).not.toBeNull();

  rerender(exercise(true));
  advance(400);
  expect(drawing()).not.toBeNull();
  rerender(exercise(false));
  expect(drawing()).toBeNull();
  advance(400);
  expect(drawing()).not.toBeNull();
});

test('an exercise that the app has no animation for is reported each time it turns active', () => {
  const warn = jest.spyOn(logger, 'warn').mockImplementation();
  const exercise = (active: boolean, id?: string) => <ExerciseLottie lottieId={id} active={active} />;
  const { container, rerender } = render(exercise(true, 'box_jump'));
  advance(0);
  rerender(exercise(false, 'box_jump'));
  advance(0);
  rerender(exercise(true, 'box_jump'));
  advance(0);
  expect(warn.mock.calls).toEqual(Array(2).fill(['Could not find lottie for exercise: ', 'box_jump']));
  expect(container.querySelector('img')).toBeNull();

  warn.mockClear();
  expect(render(exercise(true)).container.querySelector('img, svg')).toBeNull();
  advance(0);
  expect(warn).not.toHaveBeenCalled();
});
