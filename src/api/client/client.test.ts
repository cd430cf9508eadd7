/*
 * Sends queries and changes through a whole app client to a pretend server, and checks what leaves
 * the app and what the caller gets when requests are refused, lost, slow or partly answered.
 * Before each test the device is reset, a new server and client are made, and AuthRef hands out
 * whatever the variable token holds at that moment. Tests steer the server through its answer
 * function, where undefined leaves it to answer by itself, then count its requests and the
 * refreshes. The client's start is not called here.
 */
import type { ApolloClient, DocumentNode } from '@apollo/client';

import { simulatedDevice } from '@/platform/simulator';
import { type AuthContextValue, AuthRef } from '@/services/authRef';
import { setStringToMkkvStorage, USER_ID } from '@/services/store';

import {
  CreateRaceDocument,
  GetActionCardsDocument,
  GetAppConfigDocument,
  GetNotificationSettingsDocument,
  GetUserInfoDocument,
  GetUserRecordSettingsDocument,
  GetWeekDetailDocument,
  UpdateWorkoutDocument,
} from '..';
import { madeUpAnswer, startServer } from '../testing/server';
import { createAppClient } from './createAppClient';

const NO_RIGHTS = { errors: [{ message: 'Error: Not Authorized to access userProfile on type Query' }] };
/**
 * This refusal sits within an item of a list and comes with data. It makes reauthorisationLink try
 * again, and if it stays, it is the kind of error that costs a query no more than a field.
 */
const NO_RIGHTS_WITHIN = {
  data: { userProfile: null, getAllOrders: [{ __typename: 'Order', id: 'order', race: null }] },
  errors: [{ message: 'Not Authorized to access race on type Order', path: ['getAllOrders', 0, 'race'] }],
};

let server: ReturnType<typeof startServer>;
let client: ApolloClient;
let token: string | null;
let refreshes: number;

const ask = (query: DocumentNode) => client.query({ query, fetchPolicy: 'no-cache' });
/**
 * Turns a failure into its message at once, so Promise.all waits for failures and successes alike
 * and an early failure is no unhandled rejection.
 */
const outcome = (answer: Promise<unknown>) =>
  answer.then(
    () => 'answered',
    (error: Error) => error.message,
  );
/** Lets everything that waits for nothing but its turn go on. */
const settle = () => new Promise((resolve) => setTimeout(resolve, 5));

beforeEach(() => {
  simulatedDevice.reset();
  server = startServer();
  ({ client } = createAppClient());
  token = 'first';
  refreshes = 0;
  AuthRef.current = {
    getIdToken: async () => token,
    forceRefreshToken: async () => {
      refreshes += 1;
      // The refresh takes a moment, so that other refused requests find it still running and join
      // it.
      await settle();
      // A null token stays null, so a refresh signs nobody in; after the first refresh 'first' has
      // become 'refreshed 1'.
      token &&= `refreshed ${refreshes}`;
    },
  } as AuthContextValue;
});

describe('requests', () => {
  it.each([
    ['the bare token', GetUserInfoDocument, 'first', 'first', undefined],
    ['the key while nobody is signed in', GetUserInfoDocument, null, undefined, 'local-api-key'],
    ['the key for the configuration, always', GetAppConfigDocument, 'first', undefined, 'local-api-key'],
  ])('carry %s', async (_, query, held, authorization, key) => {
    token = held;
    await ask(query);
    const { headers } = server.requests[0]!;
    expect([headers.authorization, headers['x-api-key'] ?? headers['X-Api-Key']]).toEqual([authorization, key]);
    expect(JSON.stringify(headers)).toMatch(/mw-app.*@\d+(\.\d+)*\+\d+/);
  });

  it('that get no answer fail with one text, whatever the platform calls it', async () => {
    server.answer = () => Promise.reject(new TypeError('Failed to fetch'));
    expect(await outcome(ask(GetUserInfoDocument))).toBe('Network request failed');
  });
});

test('a question from before the signal was back is asked again if it fails after that, a change is not', async () => {
  const lost: (() => void)[] = [];
  server.answer = () => new Promise((_, reject) => lost.push(() => reject(new TypeError('Failed to fetch'))));
  simulatedDevice.network.set({ state: 'offline' });
  const variables = { input: { id: 'monday', completed: true } };
  const answers = [ask(GetUserInfoDocument), client.mutate({ mutation: UpdateWorkoutDocument, variables })].map(
    outcome,
  );
  // Both requests must be under way before the signal returns. The default answer is set before
  // they break, because the repeated query needs it.
  await settle();
  simulatedDevice.network.set({ state: 'online' });
  server.answer = undefined;
  lost.forEach((lose) => lose());
  expect(await Promise.all(answers)).toEqual(['answered', 'Network request failed']);
  expect(server.sent('UpdateWorkout')).toHaveLength(1);
});

describe('errors beside an answer', () => {
  const weeks = ['getActiveOrderV2', 'plan', 'weeks'];
  const failures = (...paths: (string | number)[][]) => paths.map((path) => ({ message: 'Timeout', path }));
  // The numbers are positions in lists, week 0 and day 2, which puts the error within an item. The
  // path to the plan has no such number.
  const linked = [...weeks, 0, 'days', 2, 'linkedActivitiesV2'];

  it.each([
    ['within items of lists cost no more than their fields', failures(linked, [...weeks, 1, 'theme']), 'answered'],
    ['at a root fail', failures(['userProfile']), 'Timeout'],
    ['at the plan fail', failures(['getActiveOrderV2', 'plan']), 'Timeout'],
    ['of both kinds fail', failures(linked, ['userProfile']), 'Timeout\nTimeout'],
    ['without a place fail', [{ message: 'Timeout' }], 'Timeout'],
    ['with null for a place fail', [{ message: 'Timeout', path: null as never }], 'Timeout'],
  ])('%s', async (_, errors, expected) => {
    // The data is complete in these cases, so the paths decide. With both kinds together the one
    // at the root fails the query, and the message joins both texts with a line break.
    server.answer = (request) => ({ ...madeUpAnswer(request), errors });
    expect(await outcome(ask(GetWeekDetailDocument))).toBe(expected);
  });

  it('fail where they have taken the whole list with them', async () => {
    // The same path as the one survived above, but plan is null here, so no list is left to show.
    server.answer = () => ({ data: { getActiveOrderV2: { plan: null } }, errors: failures(linked) });
    expect(await outcome(ask(GetWeekDetailDocument))).toBe('Timeout');
  });

  it('are no success of a change', async () => {
    // This path leads into a list item as well, which a query would survive; a mutation must fail
    // with it.
    const errors = failures(['updateWorkout', 'linkedActivitiesV2', 0, 'name']);
    server.answer = (request) => ({ ...madeUpAnswer(request), errors });
    const variables = { input: { id: 'monday', completed: true } };
    expect(await outcome(client.mutate({ mutation: UpdateWorkoutDocument, variables }))).toBe('Timeout');
  });
});

describe('a refused token', () => {
  it.each([
    ['by an error', NO_RIGHTS],
    ['by an error within a list', NO_RIGHTS_WITHIN],
    ['by its status', { status: 401 }],
  ])('is refreshed once for all that were refused together, %s', async (_, refusal) => {
    server.answer = ({ headers }) => (headers.authorization === 'first' ? refusal : undefined);
    const answers = [GetUserInfoDocument, GetActionCardsDocument, GetNotificationSettingsDocument].map((query) =>
      outcome(ask(query)),
    );
    expect(await Promise.all(answers)).toEqual(['answered', 'answered', 'answered']);
    // Three requests refused and the same three sent once more make six, with a single refresh
    // between them.
    expect([refreshes, server.requests.length]).toEqual([1, 6]);
  });

  it('is no reason to go without a list of which one field stays refused', async () => {
    server.answer = () => ({ ...NO_RIGHTS_WITHIN, data: { ...NO_RIGHTS_WITHIN.data, getAllOrders: [] } });
    expect(await outcome(ask(GetUserInfoDocument))).toBe('answered');
    // The first refusal costs one refresh and one more request. The second is final, but being
    // within a list it no longer fails the query.
    expect([refreshes, server.requests.length]).toEqual([1, 2]);
  });

  it('is not refreshed again for a request that left before the refresh and fails after it', async () => {
    let refuseLate = () => {};
    server.answer = ({ headers, operationName }) => {
      if (headers.authorization !== 'first') return undefined;
      if (operationName !== 'GetActionCards') return NO_RIGHTS;
      return new Promise((resolve) => {
        refuseLate = () => resolve(NO_RIGHTS as never);
      });
    };
    // Leaves with 'first' and is held back until refuseLate is called. By then the token is
    // 'refreshed 1', so tokenAfter sees that it differs from the refused one and returns it
    // without a refresh.
    const late = outcome(ask(GetActionCardsDocument));
    await ask(GetUserInfoDocument);
    refuseLate();
    expect(await late).toBe('answered');
    expect(refreshes).toBe(1);
  });

  it("never makes a change in the next runner's name", async () => {
    setStringToMkkvStorage(USER_ID, 'ana');
    // The runner changes while the request is under way. The new token differs from the refused
    // one and is taken without a refresh, so the comparison of runnerId with the stored id is what
    // keeps the change from going out again.
    server.answer = () => {
      setStringToMkkvStorage(USER_ID, 'miles');
      token = 'of miles';
      return NO_RIGHTS;
    };
    const input = { id: 'monday', completed: true };
    const change = client.mutate({ mutation: UpdateWorkoutDocument, variables: { input } });
    expect(await outcome(change)).toBe('Its runner has signed out');
    expect(server.requests).toHaveLength(1);
  });

  // The number is how many requests are sent. Two means one repeat after a refresh; without a
  // token the error comes after the refresh but before a repeat; errors that are no refusal aren't
  // repeated.
  it.each([
    ['refused again', NO_RIGHTS, 'first', 2, NO_RIGHTS.errors[0]!.message],
    ['without a new token', { status: 401 }, null, 1, 'refreshAuthToken failed, we have no idToken'],
    ['another error', { errors: [{ message: 'No such race' }] }, 'first', 1, 'No such race'],
    ['another status', { status: 403 }, 'first', 1, 'Response not successful: Received status code 403'],
  ])('reaches the caller when it cannot be helped: %s', async (_, answer, held, requests, message) => {
    token = held;
    server.answer = () => answer;
    expect(await outcome(ask(GetUserInfoDocument))).toBe(message);
    expect(server.requests).toHaveLength(requests);
  });
});

describe('start-up queries', () => {
  it('leave one at a time, and hold up no other', async () => {
    let answerFirst = () => {};
    server.answer = ({ operationName }) =>
      operationName === 'GetAppConfig'
        ? new Promise((resolve) => (answerFirst = () => resolve({ data: { getAppConfig: null } } as never)))
        : undefined;
    const answers = [GetAppConfigDocument, GetUserRecordSettingsDocument, GetUserInfoDocument].map((query) =>
      outcome(ask(query)),
    );
    await settle();
    expect(server.asked()).toEqual(['GetAppConfig', 'GetUserInfo']);
    answerFirst();
    await Promise.all(answers);
    expect(server.asked()).toEqual(['GetAppConfig', 'GetUserInfo', 'GetUserRecordSettings']);
    expect(server.requests.map(({ query }) => query).join()).not.toContain('serialize');
  });

  it('go on after one that stalls', async () => {
    simulatedDevice.clock!.stop();
    server.answer = ({ operationName }) =>
      operationName === 'GetAppConfig' ? new Promise<never>(() => {}) : undefined;
    const answers = [GetAppConfigDocument, GetUserRecordSettingsDocument].map((query) => outcome(ask(query)));
    await settle();
    // GetAppConfig waits on a promise that never settles, so the clock has to end it. Its failure
    // must free the line, or the second query would wait for ever.
    simulatedDevice.clock!.advance(20_000);
    expect(await Promise.all(answers)).toEqual(['Network request failed', 'answered']);
  });
});

it('sends changes of one thing in their order, and holds up no other', async () => {
  const answers: (() => void)[] = [];
  server.answer = () =>
    new Promise((resolve) => answers.push(() => resolve({ data: { updateWorkoutV2: null } } as never)));
  const change = (id: string, completed: boolean) =>
    outcome(client.mutate({ mutation: UpdateWorkoutDocument, variables: { input: { id, completed } } }));
  const changes = [change('monday', true), change('monday', false), change('friday', true)];
  const sent = () => server.requests.map(({ variables }) => variables.input);
  // The second change of monday is held back until the first is answered; friday has another id
  // and goes ahead.
  await settle();
  expect(sent()).toEqual([
    { id: 'monday', completed: true },
    { id: 'friday', completed: true },
  ]);
  answers[0]!();
  await changes[0];
  await settle();
  expect(sent()[2]).toEqual({ id: 'monday', completed: false });
  answers.forEach((answer) => answer());
  await Promise.all(changes);
});

it('notes operations for crash reports, but nothing of their contents', async () => {
  server.answer = () => ({ errors: [{ message: 'ana@example.com has a race' }] });
  const variables = { input: { name: 'Secret 10K' } };
  await outcome(client.mutate({ mutation: CreateRaceDocument, variables }));
  const notes = JSON.stringify(simulatedDevice.calls.filter(({ facility }) => facility === 'crashReports'));
  expect(notes).toContain('CreateRace');
  // Secret stands in the variables, ana@ in the server's error text, and first is the token.
  expect(notes).not.toMatch(/Secret|ana@|first/);
});
