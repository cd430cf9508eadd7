import { act } from '@testing-library/react';

import { simulatedDevice } from '@/platform/simulator';
import { renderHookInApp, settle } from '@/testing';

import { useNextPage } from './useNextPage';

test('a page is asked for once at a time, and after a failure by a touch or with the signal', async () => {
  const answers: { resolve: () => void; reject: () => void }[] = [];
  const fetchPage = jest.fn(
    (_: string) => new Promise<void>((resolve, reject) => answers.push({ resolve, reject: () => reject(new Error()) })),
  );
  const { result } = await renderHookInApp(() => useNextPage('cursor', fetchPage));
  const touch = () => act(() => result.current.onTouchStart?.());
  const fail = async () => {
    act(() => answers.at(-1)!.reject());
    await settle();
  };

  act(() => result.current.onEndReached());
  act(() => result.current.onEndReached());
  touch();
  expect(fetchPage).toHaveBeenCalledTimes(1);
  await fail();
  touch();
  expect(fetchPage).toHaveBeenCalledTimes(2);

  act(() => simulatedDevice.network.set({ state: 'offline' }));
  await fail();
  touch();
  expect(fetchPage).toHaveBeenCalledTimes(2);
  act(() => simulatedDevice.network.set({ state: 'online' }));
  expect(fetchPage).toHaveBeenCalledTimes(3);
  act(() => answers.at(-1)!.resolve());
  await settle();
  touch();
  expect(fetchPage).toHaveBeenCalledTimes(3);
});
