import '../clock';

import { Dimensions, type HostInstance } from 'react-native';

import { simulatedDevice } from '../simulator';
import { viewport } from './index.ts';

test('a phone tells when a view comes near the window and leaves it, and then stops looking', () => {
  jest.spyOn(Dimensions, 'get').mockReturnValue({ width: 360, height: 640, scale: 1, fontScale: 1 });
  simulatedDevice.clock.stop();
  let place = { x: 0, y: 0 };
  const measureInWindow = jest.fn((answer) => answer(place.x, place.y, 32, 32));
  const told: boolean[] = [];
  const stop = viewport.watch({ measureInWindow } as unknown as HostInstance, (isInWindow) => told.push(isInWindow));

  // Far below, still there, just below, on the next page of a pager, inside, far above.
  for (const [x, y] of [
    [20, 2000],
    [20, 1500],
    [20, 700],
    [380, 100],
    [20, 100],
    [20, -500],
  ] as const) {
    place = { x, y };
    simulatedDevice.clock.advance(1000);
  }
  expect(told).toEqual([false, true, false, true, false]);

  stop();
  measureInWindow.mockClear();
  simulatedDevice.clock.advance(5000);
  expect(measureInWindow).not.toHaveBeenCalled();
});
