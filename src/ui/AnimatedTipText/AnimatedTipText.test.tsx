import { act, render } from '@testing-library/react';

import { simulatedDevice } from '@/platform/simulator';

import { AnimatedTipText } from '.';

/** What is read at the start and after each further delay. */
function readTurns(props: object, turns: number) {
  const { container } = render(<AnimatedTipText texts={['One', 'Two', 'Three']} animationDelay={900} {...props} />);
  const read = () => container.querySelector('[aria-live] > :not([aria-hidden])')?.textContent;
  const seen = [read()];
  for (let turn = 1; turn < turns; turn++) {
    act(() => simulatedDevice.clock!.advance(900));
    seen.push(read());
  }
  return seen;
}

test.each([
  ['ends empty', {}, ['One', 'Two', 'Three', '', '']],
  ['stays on the last text', { pauseOnLast: true }, ['One', 'Two', 'Three', 'Three', 'Three']],
  ['starts again', { loop: true }, ['One', 'Two', 'Three', 'One', 'Two']],
])('%s', (_, props, expected) => {
  expect(readTurns(props, 5)).toEqual(expected);
});

test('with reduced motion the last text is gone at once', () => {
  simulatedDevice.system.set({ reducedMotion: true });
  readTurns({}, 2);
  expect(document.body.textContent).toBe('Two');
});
