import { simulatedDevice } from '@/platform/simulator';

import { isInactive } from './isInactive';

test.each([
  ['31 calendar days', new Date(2026, 0, 30, 23, 59), true],
  ['30 calendar days', new Date(2026, 0, 31, 0, 1), false],
])('%s away', (_, lastActive, away) => {
  simulatedDevice.clock.set(new Date(2026, 2, 2, 21, 30));
  expect(isInactive(lastActive.getTime())).toBe(away);
});
