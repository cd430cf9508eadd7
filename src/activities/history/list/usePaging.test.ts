import { act } from '@testing-library/react';

import { simulatedDevice } from '@/platform/simulator';
import { pass, renderHookInApp, settle } from '@/testing';

import { usePaging } from './usePaging';

test('a page that failed is asked for again with the signal, and at a touch', async () => {
  const fetchPage = jest.fn(() => Promise.reject(new TypeError('Failed to fetch')));
  const long = { nextToken: 'older', rowCount: 30, isFilteredByType: false, fetchPage };
  const { result } = await renderHookInApp(() => usePaging(long));
  act(() => result.current.loadMore());
  await settle();
  expect([result.current.hasFailed, fetchPage.mock.calls.length]).toEqual([true, 1]);

  await pass(1000);
  act(() => simulatedDevice.network.set({ state: 'offline' }));
  expect(result.current.onTouchStart).toBeUndefined();
  act(() => simulatedDevice.network.set({ state: 'online' }));
  await settle();
  expect(fetchPage).toHaveBeenCalledTimes(2);

  await pass(1000);
  act(() => result.current.onTouchStart?.());
  await settle();
  expect(fetchPage).toHaveBeenCalledTimes(3);
});
