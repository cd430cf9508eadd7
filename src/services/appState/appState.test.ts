import { simulatedDevice } from '@/platform/simulator';
import type { AppState } from '@/platform/system';

import { APP_LAST_BACKGROUNDED, MkkvStorage } from '../store';
import { appState, type AppStateChange } from '.';

const MINUTE = 60_000;
const go = (state: AppState) => simulatedDevice.system.set({ appState: state });

function changes() {
  const heard: AppStateChange[] = [];
  appState.subscribe((change) => heard.push(change));
  return heard;
}

beforeEach(() => {
  go('active');
  simulatedDevice.clock!.stop();
  simulatedDevice.clock!.set(Date.parse('2026-03-01T10:00:00Z'));
});

it('tells every listener how long the app was away, however it stepped on the way', () => {
  const first = changes();
  go('inactive');
  simulatedDevice.clock!.advance(4 * MINUTE);
  go('background');
  const late = changes();
  simulatedDevice.clock!.advance(MINUTE);
  go('inactive');
  go('active');
  expect(first.at(-1)).toEqual({ state: 'active', previous: 'inactive', awayMs: 5 * MINUTE });
  expect(late.at(-1)).toEqual(first.at(-1));
  expect(first.slice(0, -1).every(({ awayMs }) => awayMs === undefined)).toBe(true);
});

it('counts no time before the app was left, when the phone’s clock was put back meanwhile', () => {
  const heard = changes();
  go('background');
  simulatedDevice.clock!.set(Date.parse('2026-03-01T09:00:00Z'));
  go('active');
  expect(heard.at(-1)?.awayMs).toBe(0);
});

it('leaves the time of leaving alone on the return', () => {
  go('background');
  const left = MkkvStorage.getString(APP_LAST_BACKGROUNDED);
  simulatedDevice.clock!.advance(MINUTE);
  go('active');
  expect(MkkvStorage.getString(APP_LAST_BACKGROUNDED)).toBe(left);
});

it('tells its listeners on a phone without any space left', () => {
  const heard = changes();
  jest.spyOn(MkkvStorage, 'set').mockImplementation(() => {
    throw new Error('No space left');
  });
  expect(() => go('background')).not.toThrow();
  expect(heard).toHaveLength(1);
  jest.restoreAllMocks();
});
