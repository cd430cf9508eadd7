import { act } from '@testing-library/react';

import { simulatedDevice } from '@/platform/simulator';
import { renderHookInApp } from '@/testing';

import { useIsInactive } from './useIsInactive';

const EVENING = new Date(2026, 2, 2, 21, 30);

test.each([
  ['31 calendar days', new Date(2026, 0, 30, 23, 59), true],
  ['30 calendar days', new Date(2026, 0, 31, 0, 1), false],
])('%s away', async (_, lastActive, away) => {
  simulatedDevice.clock.set(EVENING);
  const { result } = await renderHookInApp(() => useIsInactive(lastActive.getTime()));
  expect(result.current).toBe(away);
});

test('nobody is away any more once the phone’s wrong date is corrected', async () => {
  simulatedDevice.clock.set(new Date(2027, 2, 2));
  const { result } = await renderHookInApp(() => useIsInactive(EVENING.getTime()));
  expect(result.current).toBe(true);
  act(() => {
    simulatedDevice.system.set({ appState: 'background' });
    simulatedDevice.clock.set(EVENING);
    simulatedDevice.system.set({ appState: 'active' });
  });
  expect(result.current).toBe(false);
});
