import { StackActions } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react';

import { clock } from '@/platform/clock';
import { simulatedDevice } from '@/platform/simulator';
import { navigationRef } from '@/services/navigation';
import { pass, renderHookInApp } from '@/testing';

import { MkkvStorage, RECORD_ACTIVITY_STATUS, setStringToMkkvStorage } from '../store';
import { useHasRendered } from './useHasRendered';
import { useOnForeground } from './useOnForeground';
import { AFTER_FOCUS_MS, useOnReturn } from './useOnReturn';
import { useTimeout } from './useTimeout';

const SECOND = 1000;
const time = simulatedDevice.clock!;

beforeEach(() => {
  time.stop();
  time.set(Date.parse('2026-03-01T10:00:00Z'));
});

describe('coming back to the app', () => {
  const onForeground = jest.fn();
  const onBackground = jest.fn();

  function leaveFor(seconds: number) {
    simulatedDevice.system.set({ appState: 'background' });
    time.advance(seconds * SECOND);
    onForeground.mockClear();
    onBackground.mockClear();
    simulatedDevice.system.set({ appState: 'active' });
  }

  beforeEach(() => {
    MkkvStorage.delete(RECORD_ACTIVITY_STATUS);
    simulatedDevice.system.set({ appState: 'active' });
  });

  test.each([
    ['4:59 minutes are not yet 5', 299, {}, 0],
    ['5 minutes are enough', 300, {}, 1],
    ['any time is enough', 0, { waitTime: 0 }, 1],
  ])('%s', (_case, seconds, options, calls) => {
    renderHook(() => useOnForeground({ onForeground, onBackground, ...options }));
    leaveFor(seconds);
    expect(onForeground).toHaveBeenCalledTimes(calls);
    expect(onBackground).not.toHaveBeenCalled();
  });

  test('a run that is being recorded stays undisturbed', () => {
    renderHook(() => useOnForeground({ onForeground, onBackground }));
    setStringToMkkvStorage(RECORD_ACTIVITY_STATUS, 'paused');
    leaveFor(600);
    expect(onForeground).not.toHaveBeenCalled();
    expect(onBackground).toHaveBeenCalledTimes(1);

    const always = jest.fn();
    renderHook(() => useOnForeground({ onForeground: always, ignoreROX: true }));
    leaveFor(600);
    expect(always).toHaveBeenCalledTimes(1);
  });

  test('the latest action runs, and none after the component has gone', () => {
    const latest = jest.fn();
    const { rerender, unmount } = renderHook(({ action }) => useOnForeground({ onForeground: action }), {
      initialProps: { action: onForeground },
    });
    rerender({ action: latest });
    leaveFor(300);
    expect(onForeground).not.toHaveBeenCalled();
    expect(latest).toHaveBeenCalledTimes(1);
    unmount();
    leaveFor(300);
    expect(latest).toHaveBeenCalledTimes(1);
  });
});

test('a timer goes with its component', () => {
  const ring = jest.fn();
  const { result, unmount } = renderHook(() => useTimeout());
  result.current.current = clock.setTimeout(ring, SECOND);
  unmount();
  time.advance(2 * SECOND);
  expect(ring).not.toHaveBeenCalled();
});

test('heavy parts follow once the delay has passed', () => {
  const { result } = renderHook(() => useHasRendered(2 * SECOND));
  act(() => time.advance(SECOND));
  expect(result.current).toBe(false);
  act(() => time.advance(SECOND));
  expect(result.current).toBe(true);
});

test('a screen is brought up to date when the runner comes back to it, not when it opens', async () => {
  const refresh = jest.fn();
  await renderHookInApp(() => useOnReturn(refresh));
  act(() => navigationRef.dispatch(StackActions.push('Test')));
  await pass(AFTER_FOCUS_MS);
  expect(refresh).not.toHaveBeenCalled();
  act(() => navigationRef.goBack());
  await pass(AFTER_FOCUS_MS);
  expect(refresh).toHaveBeenCalledTimes(1);
});
