import { act, render } from '@testing-library/react';

import { simulatedDevice } from '@/platform/simulator';

import { AppConfettiCannon } from '.';

const advance = (ms: number) => act(() => simulatedDevice.clock!.advance(ms));

test('bursts once, even when an earlier burst was cut short', () => {
  simulatedDevice.clock!.stop();
  const onFinish = jest.fn();
  const cannon = (isOn: boolean) => (
    <AppConfettiCannon startConfetti={isOn} onConfettiFinish={onFinish} fallSpeed={2000} />
  );
  const { rerender } = render(cannon(true));
  advance(1500);
  rerender(cannon(false));
  advance(1500);
  expect(onFinish).not.toHaveBeenCalled();

  rerender(cannon(true));
  advance(2000);
  rerender(cannon(false));
  rerender(cannon(true));
  advance(5000);
  expect(onFinish).toHaveBeenCalledTimes(1);
});
