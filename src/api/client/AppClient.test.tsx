import { ApolloProvider } from '@apollo/client/react';
import { act, renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';

import { simulatedDevice } from '@/platform/simulator';

import * as api from '..';
import { madeUpAnswer, type ServerRequest, startServer } from '../testing/server';
import { createAppClient } from './createAppClient';

let server: ReturnType<typeof startServer>;
let client: api.AppClient;

async function settle() {
  for (let turn = 0; turn < 5; turn++) await act(() => new Promise((resolve) => setTimeout(resolve)));
}

/** A screen that has had its answers. */
async function open<T>(hook: () => T) {
  const wrapper = ({ children }: { children: ReactNode }) => (
    <ApolloProvider client={client}>{children}</ApolloProvider>
  );
  const screen = renderHook(hook, { wrapper });
  await settle();
  return screen;
}

/** The requests since the last look. */
const asked = () => server.requests.splice(0).map(({ operationName }) => operationName);

const NOTE = { variables: { input: { id: 'Day.id' } } };
const RANGE = { variables: { input: { startDate: 1, endDate: 2 } } };

const withText = (request: ServerRequest, from: string, to: string) =>
  JSON.parse(JSON.stringify(madeUpAnswer(request)).replaceAll(from, to));

/** Holds back the first answer to an operation, which is older than all later ones. */
function answerLate(operation: string, field: string) {
  let release = () => {};
  server.answer = (request) => {
    if (request.operationName !== operation) return undefined;
    server.answer = (later) => withText(later, field, 'new');
    return new Promise((resolve) => (release = () => resolve(withText(request, field, 'old'))));
  };
  return () => release();
}

beforeEach(() => {
  simulatedDevice.reset();
  server = startServer();
  ({ client } = createAppClient());
});

describe('an answer on its way', () => {
  const note = (): Promise<unknown> => client.mutate({ mutation: api.UpdateWorkoutNotesDocument, ...NOTE });

  it.each<[string, string, () => { data: unknown }, string, () => unknown]>([
    ['the plan, by a mutation', 'GetWeekDetail', api.useGetWeekDetailQuery, 'Day.note', note],
    ['the calendar, by a mutation', 'GetTrainingCalendar', api.useGetTrainingCalendarQuery, 'Day.runTitle', note],
    ['the plan, by a refresh', 'GetWeekDetail', api.useGetWeekDetailQuery, 'Day.note', () => void client.refreshPlan()],
    ['any, by its refetch', 'GetPlans', api.useGetPlansQuery, 'PlanV2.color', () => void client.refetch(['GetPlans'])],
  ])('is never shown once it is overtaken: %s', async (_, operation, useShown, field, overtake) => {
    const release = answerLate(operation, field);
    const shown: string[] = [];
    await open(() => shown.push(JSON.stringify(useShown().data) ?? ''));
    await act(async () => void (await overtake()));
    release();
    await settle();
    expect(shown.join()).not.toContain('"old"');
    expect(shown.at(-1)).toContain('"new"');
    expect(server.sent(operation)).toHaveLength(2);
  });

  it.each([{ status: 503 }, { errors: [{ message: 'Too busy' }] }])(
    'does not fail a refresh that was asked for after it left (%j)',
    async (failure) => {
      let fail = () => {};
      server.answer = () => new Promise((resolve) => (fail = () => resolve(failure)));
      const first = client.loadPlan();
      await settle();
      server.answer = undefined;
      const refresh = client.refreshPlan();
      await settle();
      fail();
      await Promise.all([first, refresh]);
      expect(client.isPlanOutdated).toBe(false);
    },
  );

  it('is not held up by the app’s housekeeping', async () => {
    const release = answerLate('GetWeekDetail', 'Day.note');
    const plan = client.loadPlan();
    await settle();
    await client.mutate({ mutation: api.MarkAllNotificationsAsSeenDocument });
    await client.mutate({ mutation: api.OnboardUserToCommunityDocument });
    release();
    await plan;
    expect(server.sent('GetWeekDetail')).toHaveLength(1);
  });
});

describe('a refetch list', () => {
  const change = async (refetchQueries: api.RefetchList, awaitRefetchQueries = false) => {
    const [mutate] = (await open(() => api.useUpdateWorkoutNotesMutation({ refetchQueries, awaitRefetchQueries })))
      .result.current;
    asked();
    const outcome = await act(() =>
      mutate(NOTE).then(
        () => 'done',
        () => 'failed',
      ),
    );
    await settle();
    return outcome;
  };

  it.each<[api.RefetchList]>([
    [['GetWeekDetail']],
    [['GetDayDetail', 'GetTodayHomeData', api.GetWeekDetailDocument]],
    [[api.GetInstantWorkoutSummariesDocument]],
  ])('refreshes all that shows the plan, each once (%#)', async (list) => {
    const { result } = await open(() => {
      api.useGetTrainingCalendarQuery();
      api.useGetInstantWorkoutSummariesQuery(RANGE);
      api.useGetShoesQuery();
      return api.useGetPlanOverviewQuery();
    });
    server.answer = (request) => withText(request, 'Order.customPlanName', 'Renamed');
    await change(list);
    expect(asked().sort()).toEqual([
      'GetInstantWorkoutSummaries',
      'GetTrainingCalendar',
      'GetWeekDetail',
      'UpdateWorkoutNotes',
    ]);
    expect(result.current.data?.getActiveOrderV2?.customPlanName).toBe('Renamed');
  });

  it.each([
    ['GetWeekDetail', () => api.useGetInstantWorkoutSummariesQuery(RANGE), 'GetInstantWorkoutSummaries'],
    ['GetShoes', () => api.useGetShoesQuery(), 'GetShoes'],
  ] as const)(
    'with %s reaches a closed screen when it next opens, and only then',
    async (named, useShown, operation) => {
      (await open<unknown>(useShown)).unmount();
      await change([named]);
      expect(asked()).not.toContain(operation);

      const shown: boolean[] = [];
      (await open(() => shown.push(!!useShown().data))).unmount();
      expect([asked(), shown.includes(false)]).toEqual([[operation], false]);
      await open<unknown>(useShown);
      expect(asked()).toEqual([]);
    },
  );

  it('counts as outdated after a change whose answer was lost', async () => {
    await client.loadPlan();
    server.on('UpdateWorkoutNotes', () => Promise.reject(new TypeError('Failed to fetch')));
    expect(await change(['GetDayDetail'])).toBe('failed');
    expect([asked(), client.isPlanOutdated]).toEqual([['UpdateWorkoutNotes', 'GetWeekDetail'], true]);
  });

  it('leaves skipped queries alone', async () => {
    await open(() => api.useGetShoesQuery({ skip: true }));
    await change(['GetShoes']);
    expect(asked()).toEqual(['UpdateWorkoutNotes']);
  });

  it.each([
    ['GetWeekDetail', false, 'done'],
    ['GetWeekDetail', true, 'failed'],
    ['GetTrainingCalendar', true, 'done'],
  ])('whose %s fails, waited for: %s, leaves the change %s', async (failing, isAwaited, outcome) => {
    await open(() => api.useGetTrainingCalendarQuery());
    server.answer = ({ operationName }) => (operationName === failing ? { status: 500 } : undefined);
    expect(await change(['GetWeekDetail'], isAwaited)).toBe(outcome);
  });
});

/** Never run: the compiler is the judge. */
export function useWrongLists() {
  // @ts-expect-error No such query.
  api.useUpdateWorkoutNotesMutation({ refetchQueries: ['GetWeekDetails'] });
  // @ts-expect-error Not a query.
  api.useUpdateWorkoutNotesMutation({ refetchQueries: [api.UpdateWorkoutDocument] });
  const [mutate] = api.useUpdateWorkoutNotesMutation();
  // @ts-expect-error The library's form for a request of its own.
  void mutate({ ...NOTE, refetchQueries: [{ query: api.GetShoesDocument }] });
}
