import { act, render, screen } from '@testing-library/react';
import { useState } from 'react';

import { createSelectorContext } from './selectorContext';

test('a reader redraws only when its own selection changes', () => {
  const [Provider, useSelector] = createSelectorContext<{ run: { laps: number; pace: number } }>('Test');
  let draws = 0;
  let change: (value: { run: { laps: number; pace: number } }) => void = () => {};

  function Laps() {
    draws++;
    return <p>{useSelector(({ run }) => ({ laps: run.laps })).laps} laps</p>;
  }
  const laps = <Laps />;
  function Root() {
    const [value, setValue] = useState({ run: { laps: 1, pace: 300 } });
    change = setValue;
    return <Provider value={value}>{laps}</Provider>;
  }

  render(<Root />);
  const first = draws;
  act(() => change({ run: { laps: 1, pace: 290 } }));
  expect(draws).toBe(first);
  act(() => change({ run: { laps: 2, pace: 290 } }));
  expect(screen.getByText('2 laps')).toBeTruthy();
});
