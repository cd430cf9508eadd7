import { ApolloClient } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import { act, renderHook, waitFor } from '@testing-library/react';
import { type ReactNode, Suspense } from 'react';

import { useGetRaceLazyQuery, useGetRaceQuery, usePollOrderStatusLazyQuery } from '.';
import { AppCache } from './cache';
import { networkLink } from './client/network';
import { useGetRaceSuspenseQuery } from './generated/suspense';
import { startServer } from './testing/server';

let server: ReturnType<typeof startServer>;

function use<T>(accessor: () => T) {
  const client = new ApolloClient({ cache: new AppCache(), link: networkLink });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <ApolloProvider client={client}>
      <Suspense>{children}</Suspense>
    </ApolloProvider>
  );
  return renderHook(accessor, { wrapper }).result;
}

beforeEach(() => {
  server = startServer();
});

it('tells the error callback of every failure of a watched query, each once', async () => {
  server.answer = () => ({ errors: [{ message: `failure ${server.requests.length}` }] });
  const failures: string[] = [];
  const race = use(() => useGetRaceQuery({ variables: { id: '1' }, onError: ({ message }) => failures.push(message) }));
  await waitFor(() => expect(failures).toEqual(['failure 1']));
  await act(() => race.current.refetch().catch(() => {}));
  expect(failures).toEqual(['failure 1', 'failure 2']);
});

it.each([
  ['keeps still during a refetch', undefined, [true, false]],
  ['shows a refetch as loading where a screen asks for it', true, [true, false, true, false]],
])('%s', async (_, notifyOnNetworkStatusChange, expected) => {
  const loading: boolean[] = [];
  const race = use(() => {
    const result = useGetRaceQuery({ variables: { id: '1' }, notifyOnNetworkStatusChange });
    if (loading.at(-1) !== result.loading) loading.push(result.loading);
    return result;
  });
  await waitFor(() => expect(race.current.data).toBeTruthy());
  await act(() => race.current.refetch());
  expect(loading).toEqual(expected);
});

it('draws the screen of a suspending query once its answer is there', async () => {
  const drawn: unknown[] = [];
  await act(async () => use(() => drawn.push(useGetRaceSuspenseQuery({ variables: { id: '1' } }).data)));
  await waitFor(() => expect(drawn).toEqual([expect.objectContaining({ getRace: expect.anything() })]));
  expect(server.requests).toHaveLength(1);
});

describe('a lazy query', () => {
  it('sends the variables of the accessor and of the call, and keeps a call’s fetch policy to that call', async () => {
    const race = use(() => useGetRaceLazyQuery({ variables: { id: 'usual' } }));
    const [execute] = race.current;
    expect(server.requests).toEqual([]);

    await act(() => execute());
    await act(() => execute({ fetchPolicy: 'network-only' }));
    await act(() => execute());
    await act(() => execute({ variables: { id: 'other' } }));
    expect(server.requests.map(({ variables }) => variables.id)).toEqual(['usual', 'usual', 'other']);
    expect(race.current[0]).toBe(execute);
  });

  it('asks again and again until it is told to stop', async () => {
    const order = use(() => usePollOrderStatusLazyQuery({ fetchPolicy: 'no-cache', pollInterval: 10 }));
    order.current[1].stopPolling();
    await act(() => order.current[0]({ variables: { orderId: '1' } }));
    await waitFor(() => expect(server.requests.length).toBeGreaterThan(2));
    act(() => order.current[1].stopPolling());
    const { length } = server.requests;
    await act(() => new Promise((resolve) => setTimeout(resolve, 40)));
    expect(server.requests.length).toBeLessThanOrEqual(length + 1);
  });

  it('tells its error callback, and its caller', async () => {
    server.answer = () => Promise.reject(new TypeError('Load failed'));
    const onError = jest.fn();
    const race = use(() => useGetRaceLazyQuery({ onError }));
    const failure = await act(() => race.current[0]({ variables: { id: '1' } }).catch((error: Error) => error.message));
    expect(failure).toBe('Network request failed');
    expect(onError).toHaveBeenCalledTimes(1);
  });
});
