import { ApolloProvider } from '@apollo/client/react';
import { act, renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';

import { type AppClient, GetActionCardsDocument } from '@/api';
import { AppCache } from '@/api/cache';
import { createAppClient } from '@/api/client/createAppClient';
import { madeUpAnswer, startServer } from '@/api/testing/server';
import { simulatedDevice } from '@/platform/simulator';
import { API_CACHE, getStringFromMkkvStorage, MkkvStorage } from '@/services/store';
import { usePlanDay } from '@/train/workout/usePlanDay';

import { type PlanOptions, usePlan } from './usePlan';

let server: ReturnType<typeof startServer>;
let client: AppClient;

const wrapper = ({ children }: { children: ReactNode }) => <ApolloProvider client={client}>{children}</ApolloProvider>;

const pass = async (ms = 0) => {
  act(() => simulatedDevice.clock!.advance(ms));
  for (let turn = 0; turn < 5; turn++) await act(() => new Promise((resolve) => setTimeout(resolve)));
};

const goOffline = () => (server.answer = () => Promise.reject(new TypeError('Failed to fetch')));
const serve = (from: string, to: string) =>
  (server.answer = (request) => JSON.parse(JSON.stringify(madeUpAnswer(request)).replaceAll(from, to)));

const stateOf = ({ data, loading, error }: ReturnType<typeof usePlan>) => [!!data, loading, !!error];

beforeEach(() => {
  simulatedDevice.reset();
  simulatedDevice.clock!.stop();
  server = startServer();
  ({ client } = createAppClient());
});

test('without a cache it loads, fails, and tries again', async () => {
  goOffline();
  const { result } = renderHook(usePlan, { wrapper });
  expect(stateOf(result.current)).toEqual([false, true, false]);
  await pass();
  expect(stateOf(result.current)).toEqual([false, false, true]);

  server.answer = undefined;
  act(() => void result.current.refetch());
  expect(stateOf(result.current)).toEqual([false, true, false]);
  await pass();
  expect(stateOf(result.current)).toEqual([true, false, false]);
  expect(server.asked()).toEqual(['GetWeekDetail', 'GetWeekDetail']);
});

/** The app stores the plan, and is ended where there is no signal. */
async function usePlanAndGoOffline() {
  const firstRun = createAppClient();
  const stop = firstRun.start();
  await firstRun.client.loadPlan();
  await pass(1000);
  stop();
  goOffline();
}

test('after a restart without the network, a day shows with its steps in the first picture, and stays', async () => {
  await usePlanAndGoOffline();
  ({ client } = createAppClient());
  const { result } = renderHook(() => usePlanDay('Day.id'), { wrapper });
  const shown = { week: { id: 'Week.id' }, day: { outdoor: { stepsV2: [{ primaryText: 'StepV2.primaryText' }] } } };
  expect(result.current).toMatchObject(shown);
  await pass();
  expect(result.current).toMatchObject({ ...shown, error: expect.anything() });
});

test('after an update that asks for more of the plan and its days, they show without the network', async () => {
  await usePlanAndGoOffline();
  const stored = getStringFromMkkvStorage(API_CACHE)!;
  MkkvStorage.set(API_CACHE, stored.replaceAll(/"(raceName|garminUpdatedAt)":/g, '"former":'));
  ({ client } = createAppClient());
  const { result } = renderHook(() => usePlanDay('Day.id'), { wrapper });
  await pass();
  expect(result.current).toMatchObject({
    data: { getActiveOrderV2: { raceName: null } },
    day: { garminUpdatedAt: null },
  });

  server.answer = undefined;
  await act(() => result.current.refetch());
  expect(result.current.day).toMatchObject({ garminUpdatedAt: expect.anything() });
});

test('a stored plan that can’t be completed doesn’t keep the server’s away', async () => {
  await usePlanAndGoOffline();
  const stored = getStringFromMkkvStorage(API_CACHE)!;
  MkkvStorage.set(API_CACHE, stored.replaceAll('"raceName":', '"former":'));
  const complete = jest.spyOn(AppCache.prototype, 'complete').mockImplementation(() => {
    throw new Error('damaged');
  });
  server.answer = undefined;
  ({ client } = createAppClient());
  expect(await client.loadPlan()).toBeDefined();
  expect(complete).toHaveBeenCalled();
  complete.mockRestore();
});

test.each([
  ['DayStrength.id', 'DayStrength'],
  ['DayMobility.id', 'DayMobility'],
  ['DayPilates.id', 'DayPilates'],
  ['Rest.id', 'Rest'],
  ['gone', undefined],
])('the day %s is a %s', async (id, kind) => {
  const { result } = renderHook(() => usePlanDay(id), { wrapper });
  await pass();
  expect([result.current.day?.__typename, result.current.loading]).toEqual([kind, false]);
});

test.each<[string, PlanOptions, boolean, number]>([
  ['screens that open together share a request', {}, false, 1],
  ['cache-first asks nothing', { fetchPolicy: 'cache-first' }, false, 0],
  ['cache-first makes up for a refresh that failed', { fetchPolicy: 'cache-first' }, true, 1],
])('with the plan loaded, %s', async (_, options, hasFailed, requests) => {
  await client.loadPlan();
  goOffline();
  if (hasFailed) await client.refreshPlan().catch(() => {});
  server = startServer();
  renderHook(() => [usePlan(options), usePlan(options)], { wrapper });
  await pass();
  expect(server.asked()).toHaveLength(requests);
});

test.each([
  ['the network', (isBack: boolean) => simulatedDevice.network.set({ state: isBack ? 'online' : 'offline' })],
  ['the app', (isBack: boolean) => simulatedDevice.system.set({ appState: isBack ? 'active' : 'background' })],
])('an open screen makes up for a refresh that failed when %s comes back, and only then', async (_, setBack) => {
  const leaveAndComeBack = async () => {
    for (const isBack of [false, true]) act(() => setBack(isBack));
    await pass();
  };
  const { result } = renderHook(usePlan, { wrapper });
  await pass();
  await leaveAndComeBack();
  expect(server.asked()).toHaveLength(1);

  goOffline();
  await client.refreshPlan().catch(() => {});
  serve('Order.customPlanName', 'Renamed');
  await leaveAndComeBack();
  expect(result.current.data?.getActiveOrderV2?.customPlanName).toBe('Renamed');
});

test('polls draw only what is new, and end when told', async () => {
  let draws = 0;
  const { result, rerender } = renderHook(
    (options: PlanOptions) => {
      draws += 1;
      return usePlan(options);
    },
    { wrapper, initialProps: { pollInterval: 1000 } as PlanOptions },
  );
  await pass();
  await pass(1000);
  const before = draws;
  await pass(1000);
  expect([draws, server.asked().length]).toEqual([before, 3]);

  serve('Order.customPlanName', 'Renamed');
  await pass(1000);
  expect(result.current.data?.getActiveOrderV2?.customPlanName).toBe('Renamed');
  rerender({});
  await pass(5000);
  expect(server.asked()).toHaveLength(4);
});

test('a new plan that another query has brought in part is loaded, while the old one stays', async () => {
  const shown = new Set<string | undefined>();
  await client.loadPlan();
  renderHook(() => shown.add(usePlan({ fetchPolicy: 'cache-first' }).data?.getActiveOrderV2?.id), { wrapper });
  serve('Order.id', 'next');
  await act(() => client.query({ query: GetActionCardsDocument, fetchPolicy: 'network-only' }));
  await pass();
  expect([...shown]).toEqual(['Order.id', 'next']);
});

test('a screen that outlives a sign-out loses the plan', async () => {
  const { result } = renderHook(usePlan, { wrapper });
  await pass();
  goOffline();
  await act(() => client.clearStore());
  await pass();
  expect(result.current.data).toBeUndefined();
});
