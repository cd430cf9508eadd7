import { act, render } from '@testing-library/react';

import type { AnimationProps } from '@/platform/animation';
import { simulatedDevice } from '@/platform/simulator';

import { AppLottieView } from '.';

let shown: AnimationProps;
jest.mock('@/platform/animation', () => ({
  PlayedAnimation: (props: AnimationProps) => {
    shown = props;
    return null;
  },
}));

test('an ornament rests after each turn, and then plays again', () => {
  simulatedDevice.clock.stop();
  simulatedDevice.system.set({ reducedMotion: false });
  render(<AppLottieView source="week" rests />);
  const steps: [step: () => void, playing: boolean][] = [
    [() => {}, true],
    [() => shown.onFinish?.(), false],
    [() => simulatedDevice.clock.advance(59_000), false],
    [() => simulatedDevice.clock.advance(2_000), true],
    [() => shown.onFinish?.(), false],
  ];
  for (const [index, [step, playing]] of steps.entries()) {
    act(step);
    expect([index, shown.loop, shown.playing]).toEqual([index, false, playing]);
  }
});
