import { ApolloProvider } from '@apollo/client/react';
import { act, render, screen } from '@testing-library/react';
import { parse } from 'graphql';
import { useEffect } from 'react';

import { clock } from '@/platform/clock';
import { simulatedDevice } from '@/platform/simulator';
import {
  API_CACHE,
  API_CACHE_STEPS,
  CACHE_PURGED,
  getStringFromMkkvStorage,
  MkkvStorage,
  USER_ID,
} from '@/services/store';

import {
  GetConnecetdAppsInfoDocument,
  GetEditProfileInfoDocument,
  GetFullActivityDocument,
  GetInstantWorkoutSummariesDocument,
  GetPlanOverviewDocument,
  GetWeekDetailDocument,
  useGetWeekDetailQuery,
} from '..';
import { answerTo } from '../testing/answers';
import { startServer } from '../testing/server';
import { useAppGraphQLClient } from '.';

let server: ReturnType<typeof startServer>;
let api: ReturnType<typeof useAppGraphQLClient>;

function PlanName({ signedIn }: { signedIn: boolean }) {
  const { data, error } = useGetWeekDetailQuery({ skip: !signedIn });
  return <p>{error?.message ?? data?.getActiveOrderV2?.customPlanName ?? 'no plan'}</p>;
}

function App({ signedIn = true }: { signedIn?: boolean }) {
  const current = useAppGraphQLClient();
  useEffect(() => {
    api = current;
  });
  return (
    <ApolloProvider client={current.client}>
      <PlanName signedIn={signedIn} />
    </ApolloProvider>
  );
}

/** Ends with a plan on screen, and its snapshot stored. */
async function useApp() {
  const app = render(<App />);
  await screen.findByText('Order.customPlanName');
  act(() => simulatedDevice.clock!.advance(1000));
  return app;
}

const snapshot = () => getStringFromMkkvStorage(API_CACHE);

beforeEach(() => {
  simulatedDevice.reset();
  simulatedDevice.clock!.stop();
  MkkvStorage.set(CACHE_PURGED, true);
  server = startServer();
});

describe('a restart without the network', () => {
  const goOffline = () => {
    server.answer = () => Promise.reject(new TypeError('Load failed'));
  };

  it('shows the plan, and everything else that the main query had answered', async () => {
    (await useApp()).unmount();
    goOffline();
    render(<App />);
    expect(screen.getByText('Order.customPlanName')).toBeTruthy();
    for (const query of [GetWeekDetailDocument, GetPlanOverviewDocument])
      expect(Object.keys(api.client.readQuery({ query }) ?? {})).toEqual(Object.keys(answerTo(query)));
    const { getActiveOrderV2 } = api.client.readQuery({ query: GetWeekDetailDocument })!;
    expect(getActiveOrderV2).toEqual(answerTo(GetWeekDetailDocument).getActiveOrderV2);
  });

  it('shows the one-off workouts of days that were not over', async () => {
    const app = await useApp();
    const ranges = [clock.now() - 1, clock.now() + 60_000].map((endDate) => ({
      query: GetInstantWorkoutSummariesDocument,
      variables: { input: { startDate: 0, endDate } },
    }));
    await act(() => Promise.all(ranges.map((range) => api.client.query(range))));
    act(() => simulatedDevice.clock!.advance(1000));
    app.unmount();
    goOffline();
    render(<App />);
    expect(ranges.map((range) => !!api.client.readQuery(range))).toEqual([false, true]);
  });

  it.each([
    ['a snapshot from before the purge', () => MkkvStorage.delete(CACHE_PURGED)],
    [
      'a snapshot of another version',
      () => MkkvStorage.set(API_CACHE, snapshot()!.replace('"version":', '"version":-')),
    ],
    ['a damaged snapshot', () => MkkvStorage.set(API_CACHE, '{"ROOT_QUERY":')],
    [
      'a list in place of an object',
      () => MkkvStorage.set(API_CACHE, JSON.stringify({ ...JSON.parse(snapshot()!), 'Plan:Plan.id': [] })),
    ],
  ])('starts empty with %s', async (_, spoil) => {
    (await useApp()).unmount();
    spoil();
    goOffline();
    render(<App />);
    expect(await screen.findByText('Network request failed')).toBeTruthy();
    expect(snapshot()).toBeUndefined();
  });
});

describe('the snapshot', () => {
  it('holds no credential, yet tells which services are connected', async () => {
    const week = answerTo(GetWeekDetailDocument) as { userProfile: Record<string, unknown> };
    week.userProfile.garminToken = null;
    server.answer = () => ({ data: week });
    await useApp();
    expect(snapshot()).not.toContain('ServiceToken.accessToken');
    expect(JSON.parse(snapshot()!)['User:User.id']).toMatchObject({
      garminToken: null,
      stravaToken: { accessToken: expect.stringMatching(/./) },
    });

    const query = GetConnecetdAppsInfoDocument;
    await act(async () => void api.client.writeQuery({ query, data: answerTo(query) }));
    act(() => simulatedDevice.clock!.advance(1000));
    expect(snapshot()).toContain('"iCalendarUrl":null');
    expect(snapshot()).not.toMatch(/ServiceToken.accessToken|"iCalendarUrl":"/);
  });

  it('is written at most once a second, behind other apps at once, and only after a change of what it keeps', async () => {
    await useApp();
    const writes: string[] = [];
    const stop = MkkvStorage.onChange((key) => writes.push(key));
    const data = answerTo(GetEditProfileInfoDocument) as { userProfile: object };
    const rename = (name: string) =>
      act(async () => {
        const renamed = { userProfile: { ...data.userProfile, name } };
        api.client.writeQuery({ query: GetEditProfileInfoDocument, data: renamed as never });
      });

    await rename('Ana');
    await rename('Anna');
    expect(writes).toEqual([]);
    act(() => simulatedDevice.clock!.advance(1000));
    expect(writes).toEqual([API_CACHE]);

    await rename('Anna');
    act(() => simulatedDevice.clock!.advance(1000));
    expect(writes).toEqual([API_CACHE]);

    await rename('Ana');
    act(() => simulatedDevice.system.set({ appState: 'background' }));
    expect(writes.filter((key) => key === API_CACHE)).toHaveLength(2);

    // Timers rest there, and the app may be ended before it comes back.
    await rename('Anna');
    expect(snapshot()).toContain('"Anna"');
    stop();
  });

  it('holds the steps apart, and writes them only when they change', async () => {
    (await useApp()).unmount();
    expect(snapshot()).not.toContain('StepV2');
    const writes: string[] = [];
    const stop = MkkvStorage.onChange((key) => writes.push(key));
    render(<App />);
    const writesAfter = async (changed: string) => {
      server.answer = ({ query }) => ({
        data: JSON.parse(JSON.stringify(answerTo(parse(query))).replaceAll(changed, 'new')),
      });
      await act(() => api.client.refreshPlan());
      act(() => simulatedDevice.clock!.advance(1000));
      return writes.splice(0);
    };
    expect(await writesAfter('nothing')).not.toContain(API_CACHE_STEPS);
    expect(await writesAfter('nothing')).toEqual([]);
    expect(await writesAfter('Day.note')).toEqual([API_CACHE]);
    expect(await writesAfter('PaceInfo.text')).toEqual([API_CACHE_STEPS, API_CACHE]);
    stop();
  });

  it('is whole again when the same plan comes back into a cache that was emptied', async () => {
    await useApp();
    await act(() => api.client.cache.reset());
    expect(snapshot()).toBeUndefined();
    await act(() => api.client.refreshPlan());
    act(() => simulatedDevice.clock!.advance(1000));
    expect(getStringFromMkkvStorage(API_CACHE_STEPS)).toContain('StepV2');
  });

  it('holds nothing of what was recorded during a linked activity', async () => {
    await useApp();
    await act(() => api.client.query({ query: GetFullActivityDocument, variables: { id: 'Activity.id' } }));
    act(() => simulatedDevice.clock!.advance(1000));
    expect(JSON.stringify(api.client.extract())).toContain('ActivityStreams');
    expect(snapshot()).toContain('Activity.name');
    expect(snapshot()).not.toContain('ActivityStreams');
  });

  it('is not written at all when the cache cannot be filtered', async () => {
    await useApp();
    await act(() => api.client.refreshPlan());
    jest.spyOn(api.client.cache, 'extract').mockImplementation(() => {
      throw new Error('out of memory');
    });
    act(() => simulatedDevice.clock!.advance(1000));
    expect(snapshot()).toBeUndefined();
  });
});

describe('the next runner', () => {
  const serveOther = () => {
    server.answer = ({ query }) => {
      const text = JSON.stringify(answerTo(parse(query)));
      return { data: JSON.parse(text.replaceAll('User.id', 'other').replaceAll('Order.', 'Other order ')) };
    };
  };

  it('sees nothing of the one who signed out, while the providers stay mounted', async () => {
    const { rerender } = await useApp();
    rerender(<App signedIn={false} />);
    await act(() => api.clearCache());
    expect([snapshot(), getStringFromMkkvStorage(API_CACHE_STEPS)]).toEqual([undefined, undefined]);
    expect(screen.getByText('no plan')).toBeTruthy();

    serveOther();
    rerender(<App />);
    await screen.findByText('Other order customPlanName');
    const data = api.client.readQuery({ query: GetWeekDetailDocument }) as { getActiveOrderV2: object };
    const renamed = { ...data, getActiveOrderV2: { ...data.getActiveOrderV2, customPlanName: 'Renamed' } };
    act(() => void api.client.writeQuery({ query: GetWeekDetailDocument, data: renamed as never }));
    expect(await screen.findByText('Renamed')).toBeTruthy();
  });

  it.each([
    [
      'once the profile arrives',
      () => api.client.query({ query: GetEditProfileInfoDocument, fetchPolicy: 'network-only' }),
    ],
    ['even when no answer arrives', () => MkkvStorage.set(USER_ID, 'other')],
  ])('sees nothing of one whose sign-out was cut short, %s', async (_, enter) => {
    (await useApp()).unmount();
    render(<App signedIn={false} />);
    serveOther();
    await enter();
    expect(JSON.stringify(api.client.cache.extract())).not.toContain('Order.customPlanName');
    expect(snapshot()).toBeUndefined();
  });
});
