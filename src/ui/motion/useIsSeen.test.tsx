import { globSync, readFileSync } from 'node:fs';

import { act, renderHook } from '@testing-library/react';
import type { HostInstance } from 'react-native';

import { simulatedDevice } from '@/platform/simulator';
import { viewport } from '@/platform/viewport';
import { navigationRef } from '@/services/navigation';
import { ROUTE_SIGN_UP } from '@/services/routes';
import { renderHookInApp } from '@/testing';

import { useIsSeen } from './useIsSeen';

afterEach(() => jest.restoreAllMocks());

test('a view is seen only within the window, on the focused screen of an app in front', async () => {
  const watchers = new Set<(isInWindow: boolean) => void>();
  jest.spyOn(viewport, 'watch').mockImplementation((_, listener) => {
    watchers.add(listener);
    return () => watchers.delete(listener);
  });
  const view = { current: {} as HostInstance };
  const { result } = await renderHookInApp(() => useIsSeen(view));

  const steps: [change: () => void, isSeen: boolean, watched: number][] = [
    [() => watchers.forEach((tell) => tell(false)), false, 1],
    [() => watchers.forEach((tell) => tell(true)), true, 1],
    [() => navigationRef.dispatch({ type: 'PUSH', payload: { name: ROUTE_SIGN_UP } }), false, 0],
    [() => navigationRef.goBack(), true, 1],
    [() => simulatedDevice.system.set({ appState: 'inactive' }), true, 1],
    [() => simulatedDevice.system.set({ appState: 'background' }), false, 0],
    [() => simulatedDevice.system.set({ appState: 'active' }), true, 1],
  ];
  for (const [index, [change, ...expected]] of steps.entries()) {
    await act(async () => change());
    expect([index, result.current, watchers.size]).toEqual([index, ...expected]);
  }
});

test('what lies on no screen, as a toast does, is seen', () => {
  expect(renderHook(() => useIsSeen()).result.current).toBe(true);
});

test('whatever loops by itself asks whether it is seen', () => {
  const LOOPS = /withRepeat\(|Animated\.loop\(|useFrameCallback\(|'infinite'/;
  const careless = globSync('src/**/*.{ts,tsx}').filter((file) => {
    const source = readFileSync(file, 'utf8');
    return !/\.(test|gallery)\./.test(file) && LOOPS.test(source) && !source.includes('useIsSeen(');
  });
  expect(careless).toEqual([]);
});
